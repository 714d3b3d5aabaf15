import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { GridBasis, Text, TextSize, TextVariant, TextWeight, useLocale, useTheme } from '~/design-system';
import { selectDependingOnSymbolType } from '../../data/formatting/symbols';

/** Three columns side by side, with letters of the usual size. In larger ones than there is room for, figures break. */
const COLUMNS_WIDTH = 260;
const MAX_FONT_SCALE = 1.5;

/** The look of a column's main figure, and of all that is small around it. Both lines are as high in every column. */
export function useColumnTextStyles() {
  const maxFontSizeMultiplier = Math.min(MAX_FONT_SCALE, useTheme().zone.layout.width / COLUMNS_WIDTH);
  return {
    major: { size: TextSize.size14, weight: TextWeight.Bold, lineHeight: 10 / 7, maxFontSizeMultiplier },
    minor: { size: TextSize.size12, variant: TextVariant.Secondary, lineHeight: 4 / 3, maxFontSizeMultiplier },
  };
}

/** In points for CFDs on shares and funds, in pips otherwise. */
export function useDistanceUnit(symbol: string, pips: 'PIPS' | 'pips'): string {
  const { lang } = useLocale();
  return lang(selectDependingOnSymbolType<'points' | 'PIPS' | 'pips'>(symbol, { lots: pips, cfd: 'points' }));
}

/** One of the columns below a trade's header: what it tells, and the figures. */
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
  // The same in most cards, so that figures of different trades stand below each other.
  column: { minWidth: '25%', maxWidth: '42%', paddingRight: GridBasis / 2 },
  end: { flex: 1, alignItems: 'flex-end' },
});
