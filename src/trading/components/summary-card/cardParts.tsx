import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { GridBasis, Text, TextSize, TextVariant, TextWeight } from '~/design-system';

// Building blocks for the cards of orders, trades and transactions. Each line has content at its start and at its end.

/** Results in 20 px at a font size of 14 px, like the line height of the title. */
const LINE_HEIGHT = 10 / 7;

type CardRowProps = {
  start: ReactNode;
  end?: ReactNode;
  isLast?: boolean;
  /** If start and end don't fit on one line, the end moves to the next one instead of both being wrapped. */
  wraps?: boolean;
};

export const CardRow = ({ start, end, isLast = false, wraps = false }: CardRowProps) => (
  <View style={[styles.line, wraps && styles.wraps, !isLast && styles.spaceBelow]}>
    <View style={styles.start}>{start}</View>
    {!!end && <View style={styles.end}>{end}</View>}
  </View>
);

/** Details below the rows of a card, followed by its ID. If the last line is too long, the ID moves below it. */
export const CardFooter = ({ end, children }: { end: ReactNode; children: ReactNode }) => (
  <View style={styles.foot}>
    <View style={styles.details}>{children}</View>
    {end}
  </View>
);

/** Title of a card. It shrinks if the end of its line needs the space. */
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

/** Text with the same height as the badge that is usually next to it. */
export const CardText = ({ children }: { children: ReactNode }) => (
  <Text size={TextSize.size14} lineHeight={19 / 14} style={styles.shrinks}>
    {children}
  </Text>
);

/** Shown before the price of a guaranteed stop loss. */
export const GuaranteedStopBadge = () => (
  <Text size={TextSize.size14} lineHeight={LINE_HEIGHT} variant={TextVariant.Error}>
    {'G '}
  </Text>
);

/** Negative values are losses. Zero and missing values aren't. */
export const getProfitLossTextVariant = (value: number | undefined | null): TextVariant =>
  Number(value ?? 0) < 0 ? TextVariant.Error : TextVariant.Success;

type ProfitLossTextProps = {
  text?: string;
  /** Only the sign is used, to choose the colour. */
  sign?: number | null;
  unit?: string;
};

/** Profit or loss. The amount is larger than the same value in pips or percent. An unknown profit isn't green. */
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
  // Together with the line spacing of the texts, this results in one grid unit.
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
