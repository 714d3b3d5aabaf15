import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { GridBasis, Text, TextSize, TextVariant, TextWeight } from '~/design-system';

// Building blocks for order, trade and transaction cards.

/** 20 px at a font size of 14 px, to match the title's line height. */
const LINE_HEIGHT = 10 / 7;

type CardRowProps = {
  start: ReactNode;
  end?: ReactNode;
  isLast?: boolean;
  /** Whether `end` wraps to the next line as a whole if there isn't enough space. */
  wraps?: boolean;
};

export const CardRow = ({ start, end, isLast = false, wraps = false }: CardRowProps) => (
  <View style={[styles.line, wraps && styles.wraps, !isLast && styles.spaceBelow]}>
    <View style={styles.start}>{start}</View>
    {!!end && <View style={styles.end}>{end}</View>}
  </View>
);

/** Details at the bottom of a card, followed by its ID. The ID wraps to the next line if there isn't enough space. */
export const CardFooter = ({ end, children }: { end: ReactNode; children: ReactNode }) => (
  <View style={styles.footer}>
    <View style={styles.details}>{children}</View>
    {end}
  </View>
);

/** Card title. Shrinks to leave space for the end of the row. */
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

/** Text whose line height matches the badge that is usually next to it. */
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

/** Returns the text colour for a profit or loss. Zero and missing values use the success colour. */
export const getProfitLossTextVariant = (value: number | undefined | null): TextVariant =>
  Number(value ?? 0) < 0 ? TextVariant.Error : TextVariant.Success;

type ProfitLossTextProps = {
  text?: string;
  /** The sign of this number determines the text colour. */
  sign?: number | null;
  unit?: string;
};

/** Profit or loss. Values with a unit use a smaller font, and missing values use a neutral colour. */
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
  // Together with the text's line spacing, this results in a gap of one grid unit.
  spaceBelow: { marginBottom: GridBasis / 2 },
  start: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', columnGap: GridBasis },
  end: { flexDirection: 'row', alignItems: 'center', marginLeft: 'auto' },
  footer: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'flex-end',
    justifyContent: 'flex-end',
    columnGap: GridBasis,
  },
  details: { flexGrow: 1, flexShrink: 1 },
  shrinks: { flexShrink: 1 },
});
