import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { GridBasis, Text, TextSize, TextVariant, TextWeight, useLocale, useTheme } from '~/design-system';
import { selectDependingOnSymbolType } from '../../data/formatting/symbols';

/** Width of three columns at the default font size, in pixels. Limits the font scale so that numbers don't wrap. */
const COLUMNS_WIDTH = 260;
const MAX_FONT_SCALE = 1.5;

/** Returns the styles for a column's main value (`major`) and its smaller text (`minor`). */
export function useColumnTextStyles() {
  const maxFontSizeMultiplier = Math.min(MAX_FONT_SCALE, useTheme().zone.layout.width / COLUMNS_WIDTH);
  return {
    major: { size: TextSize.size14, weight: TextWeight.Bold, lineHeight: 10 / 7, maxFontSizeMultiplier },
    minor: { size: TextSize.size12, variant: TextVariant.Secondary, lineHeight: 4 / 3, maxFontSizeMultiplier },
  };
}

/** Returns the unit for distances: points for share and ETF CFDs, otherwise pips. */
export function useDistanceUnit(symbol: string, pips: 'PIPS' | 'pips'): string {
  const { lang } = useLocale();
  return lang(selectDependingOnSymbolType<'points' | 'PIPS' | 'pips'>(symbol, { lots: pips, cfd: 'points' }));
}

/** Column of a trade card, with a title and values. */
export const TradeSummaryColumn = ({
  title,
  isEnd = false,
  children,
}: {
  title: string;
  isEnd?: boolean;
  children: ReactNode;
}) => (
  <View style={isEnd ? styles.end : styles.column}>
    <Text {...useColumnTextStyles().minor}>{title}</Text>
    {children}
  </View>
);

const styles = StyleSheet.create({
  // Gives most cards the same column widths, so that their values are aligned.
  column: { minWidth: '25%', maxWidth: '42%', paddingRight: GridBasis / 2 },
  end: { flex: 1, alignItems: 'flex-end' },
});
