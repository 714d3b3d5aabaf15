import { type DimensionValue, View, type ViewStyle } from 'react-native';
import { derive } from './Figure';
import { type LiveViewProps } from './props';
import { useLive } from './useLive';

/** In steps that can be seen: most ticks would move a box by less than a pixel. */
const toPercent = (part: number) => `${Math.round(part * 100)}%` as const;

const lookOf = (isHidden: boolean, left: DimensionValue, backgroundColor?: string): ViewStyle => ({
  opacity: isHidden ? 0 : 1,
  left,
  ...(backgroundColor !== undefined && { backgroundColor }),
});

/** A box that appears, disappears, moves or changes its colour with a figure. */
export function LiveView({ hidden = false, shift = 0, fill, style, children }: LiveViewProps) {
  const look = useLive(derive([hidden, derive([shift], toPercent), fill], lookOf));
  return (
    <View pointerEvents="none" style={[style, look]}>
      {children}
    </View>
  );
}
