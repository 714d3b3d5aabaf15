import { View } from 'react-native';
import { type LiveViewProps } from './props';
import { useLive } from './useLive';

/** A box that appears, disappears or moves with a figure. */
export function LiveView({ hidden = false, shift = 0, style, children }: LiveViewProps) {
  const isHidden = useLive(hidden);
  const left = `${useLive(shift) * 100}%` as const;
  return (
    <View pointerEvents="none" style={[style, { opacity: isHidden ? 0 : 1, left }]}>
      {children}
    </View>
  );
}
