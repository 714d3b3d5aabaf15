/*
 * Draws a daily gain or loss as two lines, a percentage and then a pip count. Each line derives
 * its text and its colour from the live inputs and hands them to `LiveText`, with the unit as
 * plain text after it. The movement supplies both the sign and the colour, so the two lines agree
 * even where a figure's own sign differs.
 */
import { StyleSheet, View } from 'react-native';
import { PriceMovement, Text, TextSize, TextVariant, useTheme } from '~/design-system';
import { derive, type Live } from '../live/Figure';
import { clipped, flat, stacked, leftToRight } from '../live/flat';
import { LiveText } from '../live/LiveText';

export interface DailyChangeProps {
  priceMovement: Live<PriceMovement>;
  percent: Live<number>;
  pips: Live<number>;
}

/** What an instrument has gained or lost today. */
export const DailyChange = ({ priceMovement, percent, pips }: DailyChangeProps) => (
  <View style={styles.lines}>
    <Line figure={percent} priceMovement={priceMovement} unit="%" />
    <Line figure={pips} priceMovement={priceMovement} unit="PIPS" />
  </View>
);

/** The sign follows the movement alone. */
const signed = (figure: number, movement: PriceMovement) =>
  (movement === PriceMovement.Down ? '–' : '+') + Math.abs(figure).toFixed(2);

type LineProps = { figure: Live<number>; priceMovement: Live<PriceMovement>; unit: string };

function Line({ figure, priceMovement, unit }: LineProps) {
  const { fontError, fontSuccess } = useTheme().colors;
  // Only `Down` gets the error colour. `None` shares the success colour, just as it shares the
  // plus sign: -1.5 with `None` reads +1.50.
  const colorOf = (movement: PriceMovement) => (movement === PriceMovement.Down ? fontError : fontSuccess);
  return (
    <Text size={TextSize.size11} variant={TextVariant.Secondary} numberOfLines={1} style={styles.line} {...leftToRight}>
      <LiveText
        text={derive([figure, priceMovement], signed)}
        color={derive([priceMovement], colorOf)}
        size={TextSize.size11}
      />
      {` ${unit}`}
    </Text>
  );
}

const styles = StyleSheet.create({
  lines: { ...flat, ...stacked },
  line: { lineHeight: 14, ...flat, ...stacked, ...clipped },
});
