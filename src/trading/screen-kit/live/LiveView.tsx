import { type DimensionValue, View, type ViewStyle } from 'react-native';
import { derive } from './LiveValue';
import { type LiveViewProps } from './liveProps';
import { useLiveValue } from './useLiveValue';

/** Rounds to whole percentages to skip changes of less than a pixel. */
const toPercent = (fraction: number) => `${Math.round(fraction * 100)}%` as const;

const createLiveStyle = (isHidden: boolean, left: DimensionValue, backgroundColor?: string): ViewStyle => ({
  opacity: isHidden ? 0 : 1,
  left,
  ...(backgroundColor !== undefined && { backgroundColor }),
});

/** View whose visibility, position and background depend on live values. */
export function LiveView({ hidden = false, shift = 0, backgroundColor, style, children }: LiveViewProps) {
  const liveStyle = useLiveValue(derive([hidden, derive([shift], toPercent), backgroundColor], createLiveStyle));
  return (
    <View pointerEvents="none" style={[style, liveStyle]}>
      {children}
    </View>
  );
}
