import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text, TextAlign, TextSize, TextVariant, TextWeight, useLocale } from '~/design-system';
import { selectDependingOnSymbolType } from '../../data/formatting/symbols';
import { type Live } from '../../markets/live/Figure';
import { LiveText } from '../../markets/live/LiveText';

/** A figure that ticks, with its unit behind it. */
export const FigureWithUnit = ({ text, color, unit }: { text: Live<string>; color?: Live<string>; unit: string }) => (
  <Text size={TextSize.size12}>
    <LiveText text={text} color={color} size={TextSize.size12} weight={TextWeight.Bold} />
    {` ${unit}`}
  </Text>
);

/** In points for CFDs on shares and funds, in pips otherwise. */
export function useDistanceUnit(symbol: string, pips: 'PIPS' | 'pips'): string {
  const { lang } = useLocale();
  return lang(selectDependingOnSymbolType<'points' | 'PIPS' | 'pips'>(symbol, { lots: pips, cfd: 'points' }));
}

/** One of the columns below a trade's header: what it tells, and the figures. */
export const Column = ({ title, isEnd = false, children }: { title: string; isEnd?: boolean; children: ReactNode }) => (
  <View style={isEnd ? styles.end : styles.column}>
    <Text
      size={TextSize.size12}
      variant={TextVariant.Secondary}
      align={isEnd ? TextAlign.Right : TextAlign.Left}
      numberOfLines={1}
    >
      {title}
    </Text>
    {children}
  </View>
);

const styles = StyleSheet.create({
  // The same in each card, so that figures of different trades stand below each other.
  column: { width: '28%' },
  end: { flex: 1, alignItems: 'flex-end' },
});
