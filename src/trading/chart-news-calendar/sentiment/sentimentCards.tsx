/*
 * Builds the overview's cards. One shared frame supplies the title, the divider and the press
 * handling, and the two exported cards fill it with either a single instrument and its bar or a
 * column of top movers. Both use the smaller preview icons.
 */
import { type ComponentProps, type ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { GridBasis, Text, TextSize, TextWeight, useTheme } from '~/design-system';
import { TopMoverRow } from './TopMoverRow';
import { SentimentBar } from './SentimentBar';
import { PREVIEW_ICON_SIZE, SentimentInstrumentPreview } from './SentimentInstrumentPreview';
import { type SentimentInstrument } from './sentimentLists';

type SentimentCardProps = { title: string; onPress: () => void };

/**
 * The instrument's fields are flat props rather than one object, so the overview can spread a row
 * into the card. The card then takes out the percentages for the bar and passes the rest to the
 * preview.
 */
type SentimentPreviewCardProps = SentimentCardProps & SentimentInstrument & { icons: string[] };

/** Preview of a list's first instrument. Pressing it opens the full list. */
export const SentimentPreviewCard = ({
  title,
  onPress,
  longPercent,
  shortPercent,
  ...instrument
}: SentimentPreviewCardProps) => (
  <SentimentCard title={title} onPress={onPress}>
    <View style={styles.preview}>
      <SentimentInstrumentPreview {...instrument} />
      <SentimentBar longPercent={longPercent} shortPercent={shortPercent} />
    </View>
  </SentimentCard>
);

/**
 * Derives the mover type from the row's own props, so the card follows if the row needs another
 * field.
 */
type SentimentTopMoversCardProps = SentimentCardProps & { movers: ComponentProps<typeof TopMoverRow>['mover'][] };

/**
 * The rows inside aren't pressable themselves; a press anywhere on the card opens the full list.
 */
export const SentimentTopMoversCard = ({ title, onPress, movers }: SentimentTopMoversCardProps) => (
  <SentimentCard title={title} onPress={onPress}>
    <View style={styles.movers}>
      {movers.map((mover) => (
        <TopMoverRow key={mover.id} mover={mover} iconSize={PREVIEW_ICON_SIZE} />
      ))}
    </View>
  </SentimentCard>
);

function SentimentCard({ title, onPress, children }: SentimentCardProps & { children: ReactNode }) {
  const { backgroundPrimary, borderSecondary } = useTheme().colors;
  return (
    <Pressable role="button" onPress={onPress} style={[styles.card, { backgroundColor: backgroundPrimary }]}>
      <Text size={TextSize.size16} weight={TextWeight.Bold}>
        {title}
      </Text>
      <View style={[styles.divider, { backgroundColor: borderSecondary }]} />
      {children}
    </Pressable>
  );
}

/**
 * The divider's negative margin cancels the card's padding, so the two values of 2 * GridBasis
 * must change together.
 */
const styles = StyleSheet.create({
  card: { padding: 2 * GridBasis, borderRadius: 4 },
  // Extends to the card's edges.
  divider: { height: 1, marginVertical: 1.5 * GridBasis, marginHorizontal: -2 * GridBasis },
  preview: { gap: 1.5 * GridBasis },
  movers: { gap: GridBasis, paddingBottom: GridBasis },
});
