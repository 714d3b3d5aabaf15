import { View } from 'react-native';
import { type LiveViewProps } from './props';
import { useLive } from './useLive';

/** A box that appears, disappears, moves or changes its colour with a figure. */
export function LiveView({ hidden = false, shift = 0, fill, style, children }: LiveViewProps) {
  const isHidden = useLive(hidden);
  const left = `${useLive(shift) * 100}%` as const;
  const backgroundColor = useLive(fill);
  return (
    <View
      pointerEvents="none"
      style={[style, { opacity: isHidden ? 0 : 1, left }, backgroundColor !== undefined && { backgroundColor }]}
    >
      {children}
    </View>
  );
}
