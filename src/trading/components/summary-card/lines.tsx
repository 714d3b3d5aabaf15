import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { GridBasis, Text, TextSize, TextVariant, TextWeight } from '~/design-system';

// The lines of the cards that sum up an order, a trade or a booking: something at the start, something at the end.

type LineProps = { start: ReactNode; end?: ReactNode; isLast?: boolean };

export const Line = ({ start, end, isLast = false }: LineProps) => (
  <View style={[styles.line, !isLast && styles.spaceBelow]}>
    <View style={styles.start}>{start}</View>
    {!!end && <View style={styles.end}>{end}</View>}
  </View>
);

/** What the card is about. It gives way to what stands at the end of its line. */
export const Title = ({ children, isDimmed = false }: { children: string; isDimmed?: boolean }) => (
  <Text
    weight={TextWeight.Bold}
    size={TextSize.size15}
    variant={isDimmed ? TextVariant.Secondary : TextVariant.Primary}
    numberOfLines={2}
    style={styles.shrinks}
  >
    {children}
  </Text>
);

export const Detail = ({ children }: { children: ReactNode }) => (
  <Text size={TextSize.size14} variant={TextVariant.Secondary} style={styles.shrinks}>
    {children}
  </Text>
);

/** Below zero a figure is a loss; zero, and what isn't known, is none. */
export const variantOf = (value: number | undefined | null): TextVariant =>
  Number(value ?? 0) < 0 ? TextVariant.Error : TextVariant.Success;

type FigureProps = {
  text?: string;
  /** Its sign gives the colour. */
  sign?: number | null;
  unit?: string;
};

export const Figure = ({ text = '-', sign, unit }: FigureProps) => (
  <Text size={TextSize.size14} weight={TextWeight.Bold}>
    <Text size={TextSize.size14} weight={TextWeight.Bold} variant={variantOf(sign)}>
      {text}
    </Text>
    {!!unit && ` ${unit}`}
  </Text>
);

const styles = StyleSheet.create({
  line: { flexDirection: 'row', justifyContent: 'space-between', alignItems: 'center', gap: GridBasis },
  spaceBelow: { marginBottom: GridBasis },
  start: { flexShrink: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: GridBasis },
  end: { flexDirection: 'row', alignItems: 'center' },
  shrinks: { flexShrink: 1 },
});
