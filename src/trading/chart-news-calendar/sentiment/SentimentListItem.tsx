/*
 * Lays out one card of a ranked list, with the instrument and its favourite star on top, the long
 * and short bar below and the rank in the top right corner. The star's state and toggle come from
 * a hook that belongs to FavouriteStarsProvider, which the list layout places around its rows.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { GridBasis, Text, TextAlign, TextSize, TextVariant, TextWeight, useTheme } from '~/design-system';
import { FavoriteStar } from '../../markets/rows/FavoriteStar';
import { useFavouriteStar } from '../../markets/rows/FavouriteStarsProvider';
import { SentimentBar } from './SentimentBar';
import { SentimentInstrumentPreview } from './SentimentInstrumentPreview';
import { type SentimentInstrument } from './sentimentLists';

/**
 * Shared with the rows of the top movers list, so that icons have the same size in both kinds of
 * list.
 */
export const SENTIMENT_ICON_SIZE = 32;

/**
 * The rank is printed as given; the list layout counts it from 1.
 */
type Props = { rank: number; instrument: SentimentInstrument & { icons: string[] }; onPress: () => void };

/** Instrument row in a sentiment list. Pressing it opens the ticket. */
export function SentimentListItem({ rank, instrument, onPress }: Props) {
  const { backgroundPrimary, backgroundDisabled } = useTheme().colors;
  const { isFavourite, toggleStar } = useFavouriteStar(instrument.id);
  // Splits off the percentages for the bar. What remains, id, icons and the two names, is what the
  // preview takes as props.
  const { longPercent, shortPercent, ...preview } = instrument;
  // The star is a sibling of the pressable area, not a child, so toggling a favourite doesn't also
  // open the ticket.
  return (
    <View style={[styles.card, { backgroundColor: backgroundPrimary }]}>
      <View style={styles.top}>
        <Pressable role="button" aria-label={instrument.displayName} onPress={onPress} style={styles.instrument}>
          <SentimentInstrumentPreview {...preview} iconSize={SENTIMENT_ICON_SIZE} />
        </Pressable>
        <FavoriteStar isFavourite={isFavourite} onPress={toggleStar} name={instrument.name} />
      </View>
      <View style={styles.bar}>
        <SentimentBar longPercent={longPercent} shortPercent={shortPercent} />
      </View>
      <View style={[styles.rank, { backgroundColor: backgroundDisabled }]}>
        <Text
          size={TextSize.size11}
          weight={TextWeight.SemiBold}
          variant={TextVariant.Secondary}
          align={TextAlign.Center}
        >
          {rank}
        </Text>
      </View>
    </View>
  );
}

/**
 * The rank lies over the card's corner, so its `pointerEvents: 'none'` lets presses pass through
 * to what is beneath, and the card's hidden overflow clips it to the rounded corner.
 */
const styles = StyleSheet.create({
  card: { marginVertical: 0.5 * GridBasis, marginHorizontal: 1.5 * GridBasis, borderRadius: 4, overflow: 'hidden' },
  top: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: GridBasis,
    paddingTop: 3 * GridBasis,
    paddingHorizontal: 1.5 * GridBasis,
  },
  instrument: { flex: 1 },
  bar: { padding: 1.5 * GridBasis },
  rank: {
    position: 'absolute',
    top: 0,
    right: 0,
    width: 20,
    padding: 2,
    borderBottomLeftRadius: GridBasis,
    pointerEvents: 'none',
  },
});
