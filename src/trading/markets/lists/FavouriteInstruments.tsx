import { Box, IllustrationName, StaticMessage, useLocale } from '~/design-system';
import { useFavouriteInstruments } from '../../data/favourites/useFavouriteInstruments';
import { useLoader } from '../../data/loader/loaders';
import { type InstrumentListProps } from './InstrumentListProps';
import { FADE_MS } from '../rows/SwipeRowProps';
import { List } from './List';
import { ListFailed } from './ListFailed';
import { RefreshControl } from './RefreshControl';
import { useFavoriteInstrumentsWithPrices } from './useFavoriteInstrumentsWithPrices';
import { useLingering } from './useLingering';

const none: readonly string[] = [];

/** The user's own list, as the server has accepted it. */
export function FavouriteInstruments({ onInstrumentRatePress }: InstrumentListProps) {
  const favourites = useFavouriteInstruments();
  const ids = useLingering(favourites.data ?? none, FADE_MS);
  const instruments = useFavoriteInstrumentsWithPrices(ids);
  const isFetching = favourites.isFetching || instruments.isFetching;
  useLoader(isFetching);

  const refresh = () => Promise.all([favourites.refetch(), ids.length > 0 && instruments.refetch()]);
  const isKnown = favourites.data && instruments.data;
  if (!isKnown) {
    const hasFailed = !isFetching && (favourites.error ?? instruments.error);
    return hasFailed ? <ListFailed onRetry={() => void refresh()} /> : null;
  }
  return (
    <List
      data={instruments.data}
      isFetching={instruments.isFetching}
      hasMoreFailed={instruments.isFetchNextPageError}
      fetchMore={() => instruments.hasNextPage && void instruments.fetchNextPage()}
      onInstrumentRatePress={onInstrumentRatePress}
      refreshControl={<RefreshControl onRefresh={refresh} />}
      ListEmptyComponent={ListEmptyComponent}
      isFavouritesList
    />
  );
}

const room = { flex: 1 };

function ListEmptyComponent() {
  const { lang } = useLocale();
  return (
    <Box margin={[6, 3, 1]} flex={room}>
      <StaticMessage
        illustrationName={IllustrationName.Favourites}
        illustrationWidth={195}
        illustrationHeight={193}
        primaryMessage={lang('no_favourites_primary_message')}
        primaryMessageUpperMargin={7}
        secondaryMessage={`${lang('no_favourites_secondary_message')}\n${lang('no_favourites_swipe_hint')}`}
        secondaryMessageUpperMargin={3}
      />
    </Box>
  );
}
