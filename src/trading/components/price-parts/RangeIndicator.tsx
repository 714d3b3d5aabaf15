import { StyleSheet, View } from 'react-native';
import { Text, TextSize, TextVariant, useTheme } from '~/design-system';
import { derive, type MaybeLive } from '../../screen-kit/live/LiveValue';
import { displayBlock, staticPosition } from '../../screen-kit/live/webStyles';
import { LiveView } from '../../screen-kit/live/LiveView';
import { useMaxPriceFontScale } from './useMaxPriceFontScale';

const BAR_HEIGHT = 4;
const DOT_SIZE = 8;
const clampToRange = (position: number) => Math.min(Math.max(position, 0), 1);

/**
 * Bar with a dot that marks the price between the day's low (0) and high (1). The dot is centred if the position is
 * unknown.
 */
export function RangeIndicator({ value = 0.5 }: { value?: MaybeLive<number> }) {
  const { backgroundSecondary, fontSecondary } = useTheme().colors;
  return (
    <View style={[styles.row, staticPosition]}>
      <RangeLabel>L</RangeLabel>
      <View style={[styles.bar, staticPosition, displayBlock, { backgroundColor: backgroundSecondary }]}>
        <LiveView shift={derive([value], clampToRange)} style={styles.carrier}>
          <View style={[styles.dot, staticPosition, displayBlock, { borderColor: fontSecondary }]} />
        </LiveView>
      </View>
      <RangeLabel>H</RangeLabel>
    </View>
  );
}

const RangeLabel = ({ children }: { children: string }) => (
  <Text
    size={TextSize.size12}
    variant={TextVariant.Secondary}
    lineHeight={1}
    maxFontSizeMultiplier={useMaxPriceFontScale()}
    style={staticPosition}
  >
    {children}
  </Text>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', marginTop: 4 },
  bar: { flex: 1, height: BAR_HEIGHT, marginHorizontal: 4 },
  carrier: { width: DOT_SIZE, height: DOT_SIZE, marginTop: (BAR_HEIGHT - DOT_SIZE) / 2, ...displayBlock },
  // The dot is drawn as a border, because high-contrast mode removes background colours.
  dot: {
    width: DOT_SIZE,
    height: DOT_SIZE,
    borderRadius: DOT_SIZE / 2,
    borderWidth: DOT_SIZE / 2,
    marginLeft: -DOT_SIZE / 2,
  },
});
