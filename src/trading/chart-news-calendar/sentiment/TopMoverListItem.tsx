/*
 * Wraps the shared top mover row in a card for the full list, adding a favourite star and the
 * press that opens the ticket. The star sits beside the pressable area, so toggling it doesn't
 * open the ticket. Its state comes from the hook of FavouriteStarsProvider, which the list layout
 * supplies.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { GridBasis, useTheme } from '~/design-system';
import { FavoriteStar } from '../../markets/rows/FavoriteStar';
import { useFavouriteStar } from '../../markets/rows/FavouriteStarsProvider';
import { TopMoverRow } from './TopMoverRow';
import { SENTIMENT_ICON_SIZE } from './SentimentListItem';
import { type TopMover } from './sentimentLists';

type Props = { instrument: TopMover & { icons: string[] }; onPress: () => void };

/** Instrument row in the list of top movers. Pressing it opens the ticket. */
export function TopMoverListItem({ instrument, onPress }: Props) {
  const { backgroundPrimary } = useTheme().colors;
  const { isFavourite, toggleStar } = useFavouriteStar(instrument.id);
  return (
    <View style={[styles.row, { backgroundColor: backgroundPrimary }]}>
      <Pressable role="button" aria-label={instrument.displayName} onPress={onPress} style={styles.instrument}>
        <TopMoverRow mover={instrument} iconSize={SENTIMENT_ICON_SIZE} />
      </Pressable>
      <FavoriteStar isFavourite={isFavourite} onPress={toggleStar} name={instrument.name} />
    </View>
  );
}

/**
 * The row has a fixed height, and `alignSelf: 'stretch'` makes the pressable area fill it. Without
 * that, the centred alignment would shrink the area to its content.
 */
const styles = StyleSheet.create({
  row: {
    height: 8 * GridBasis,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 1.75 * GridBasis,
    marginVertical: 0.5 * GridBasis,
    marginHorizontal: 1.5 * GridBasis,
    paddingHorizontal: 2 * GridBasis,
    borderRadius: 4,
  },
  instrument: { flex: 1, alignSelf: 'stretch' },
});
