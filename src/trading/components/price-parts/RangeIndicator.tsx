import { StyleSheet, View } from 'react-native';
import { Text, TextSize, TextVariant, useTheme } from '~/design-system';
import { derive, type Live } from '../../screen-kit/live/Figure';
import { flat, stacked } from '../../screen-kit/live/flat';
import { LiveView } from '../../screen-kit/live/LiveView';
import { usePriceLetters } from './usePriceLetters';

const BAR = 4;
const DOT = 8;
const clamp = (position: number) => Math.min(Math.max(position, 0), 1);

/** Where a price lies between the day's low (0) and high (1); in the middle when that isn't known. */
export function RangeIndicator({ value = 0.5 }: { value?: Live<number> }) {
  const { backgroundSecondary, fontSecondary } = useTheme().colors;
  return (
    <View style={[styles.row, flat]}>
      <Letter>L</Letter>
      <View style={[styles.bar, flat, stacked, { backgroundColor: backgroundSecondary }]}>
        <LiveView shift={derive([value], clamp)} style={styles.carrier}>
          <View style={[styles.dot, flat, stacked, { borderColor: fontSecondary }]} />
        </LiveView>
      </View>
      <Letter>H</Letter>
    </View>
  );
}

const Letter = ({ children }: { children: string }) => (
  <Text
    size={TextSize.size12}
    variant={TextVariant.Secondary}
    lineHeight={1}
    maxFontSizeMultiplier={usePriceLetters()}
    style={flat}
  >
    {children}
  </Text>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', marginTop: 4 },
  bar: { flex: 1, height: BAR, marginHorizontal: 4 },
  carrier: { width: DOT, height: DOT, marginTop: (BAR - DOT) / 2, ...stacked },
  // All border: grounds vanish in high contrast.
  dot: { width: DOT, height: DOT, borderRadius: DOT / 2, borderWidth: DOT / 2, marginLeft: -DOT / 2 },
});
