/*
 * Draws a motionless placeholder of candle shapes for a chart that is still loading. The candles
 * share the width equally and are placed by percentages, so the picture adapts to the space it
 * gets.
 */
import { StyleSheet, View } from 'react-native';
import { GridBasis, useTheme } from '~/design-system';
import { ChartMode } from '../../../data/enumerations/trading';

/**
 * Both numbers are percentages counted from the top edge: `[52, 16]` fills the part from 52% to
 * 68%.
 */
type Candle = [top: number, height: number];

/** Candle positions and heights, as percentages of the placeholder's height. Portrait mode uses every second candle. */
const landscapeCandles: Candle[] = [
  ...([
    [52, 16],
    [46, 14],
    [50, 12],
    [40, 18],
    [34, 14],
    [38, 10],
    [30, 16],
    [24, 14],
    [28, 18],
    [36, 12],
  ] as Candle[]),
  ...([
    [42, 16],
    [48, 12],
    [44, 10],
    [36, 16],
    [30, 12],
    [34, 14],
    [26, 16],
    [20, 14],
    [24, 10],
    [18, 14],
  ] as Candle[]),
];
const portraitCandles = landscapeCandles.filter((_, index) => index % 2 === 0);

export function ChartLoader({ chartMode, isPortrait = false }: { chartMode: ChartMode; isPortrait?: boolean }) {
  const { backgroundSecondary } = useTheme().colors;
  // Only a full-screen chart in portrait gets the short list of 10 candles. In a ticket all 20 are
  // drawn, whatever `isPortrait` says.
  const candles = chartMode === ChartMode.FullScreen && isPortrait ? portraitCandles : landscapeCandles;
  return (
    <View aria-hidden style={[styles.chart, !isPortrait && styles.lowered]}>
      {candles.map(([top, height], index) => (
        <View key={index} style={styles.column}>
          <View
            style={[styles.candle, { top: `${top}%`, height: `${height}%`, backgroundColor: backgroundSecondary }]}
          />
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  chart: { flex: 1, flexDirection: 'row' },
  lowered: { marginTop: 7 * GridBasis },
  column: { flex: 1 },
  candle: { position: 'absolute', left: '22%', right: '22%', borderRadius: 2 },
});
