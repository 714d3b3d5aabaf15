import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { GridBasis, Text, TextSize, TextVariant, TextWeight } from '~/design-system';

// The lines of the cards that sum up an order, a trade or a booking: something at the start, something at the end.

/** 20 px, like the title's. */
const LINE_HEIGHT = 10 / 7;

type CardRowProps = {
  start: ReactNode;
  end?: ReactNode;
  isLast?: boolean;
  /** Where both don't fit, the end stands below, and neither breaks in two. */
  wraps?: boolean;
};

export const CardRow = ({ start, end, isLast = false, wraps = false }: CardRowProps) => (
  <View style={[styles.line, wraps && styles.wraps, !isLast && styles.spaceBelow]}>
    <View style={styles.start}>{start}</View>
    {!!end && <View style={styles.end}>{end}</View>}
  </View>
);

/** The small print below a card's lines, and what identifies it: beside the last one, or below where that is too long. */
export const CardFooter = ({ end, children }: { end: ReactNode; children: ReactNode }) => (
  <View style={styles.foot}>
    <View style={styles.details}>{children}</View>
    {end}
  </View>
);

/** What the card is about. It gives way to what stands at the end of its line. */
export const CardTitle = ({ children, isDimmed = false }: { children: string; isDimmed?: boolean }) => (
  <Text
    weight={TextWeight.Bold}
    size={TextSize.size15}
    variant={isDimmed ? TextVariant.Secondary : TextVariant.Primary}
    lineHeight={4 / 3}
    numberOfLines={2}
    style={styles.shrinks}
  >
    {children}
  </Text>
);

export const CardSecondaryText = ({ children }: { children: ReactNode }) => (
  <Text size={TextSize.size14} lineHeight={LINE_HEIGHT} variant={TextVariant.Secondary} style={styles.shrinks}>
    {children}
  </Text>
);

/** As high as the badge beside which it mostly stands. */
export const CardText = ({ children }: { children: ReactNode }) => (
  <Text size={TextSize.size14} lineHeight={19 / 14} style={styles.shrinks}>
    {children}
  </Text>
);

/** Stands before the price of a stop loss that is guaranteed. */
export const GuaranteedStopBadge = () => (
  <Text size={TextSize.size14} lineHeight={LINE_HEIGHT} variant={TextVariant.Error}>
    {'G '}
  </Text>
);

/** Below zero a figure is a loss; zero, and what isn't known, is none. */
export const getProfitLossTextVariant = (value: number | undefined | null): TextVariant =>
  Number(value ?? 0) < 0 ? TextVariant.Error : TextVariant.Success;

type ProfitLossTextProps = {
  text?: string;
  /** Its sign gives the colour. */
  sign?: number | null;
  unit?: string;
};

/** A profit or loss: the amount stands out, the same in pips or percent is smaller. One that nobody knows isn't green. */
export function ProfitLossText({ text, sign, unit }: ProfitLossTextProps) {
  const textStyle = { size: unit ? TextSize.size12 : TextSize.size15, weight: TextWeight.Bold, lineHeight: 4 / 3 };
  return (
    <Text {...textStyle} variant={TextVariant.Secondary}>
      <Text {...textStyle} variant={text ? getProfitLossTextVariant(sign) : TextVariant.Secondary}>
        {text || '-'}
      </Text>
      {!!unit && ` ${unit}`}
    </Text>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', justifyContent: 'space-between', alignItems: 'center', gap: GridBasis },
  wraps: { flexWrap: 'wrap', rowGap: 0 },
  // With the air in the lines of text it makes a grid unit.
  spaceBelow: { marginBottom: GridBasis / 2 },
  start: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', columnGap: GridBasis },
  end: { flexDirection: 'row', alignItems: 'center', marginLeft: 'auto' },
  foot: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'flex-end',
    justifyContent: 'flex-end',
    columnGap: GridBasis,
  },
  details: { flexGrow: 1, flexShrink: 1 },
  shrinks: { flexShrink: 1 },
});
