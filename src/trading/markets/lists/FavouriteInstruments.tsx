import { useFavouriteInstruments } from '../../data/favourites/useFavouriteInstruments';
import { useLoader } from '../../data/loader/loaders';
import { type InstrumentListProps } from './InstrumentListProps';
import { FADE_MS } from '../rows/SwipeRowProps';
import { List } from './List';
import { ListFailed } from './ListFailed';
import { NoFavourites } from './NoFavourites';
import { RefreshControl } from './RefreshControl';
import { useFavoriteInstrumentsWithPrices } from './useFavoriteInstrumentsWithPrices';
import { useLingering } from './useLingering';
import { useShieldAfterRow } from './useShieldAfterRow';

const none: readonly string[] = [];

/** The user's own list, as the server has accepted it. */
export function FavouriteInstruments({ onInstrumentRatePress }: InstrumentListProps) {
  const favourites = useFavouriteInstruments();
  const ids = useLingering(favourites.data ?? none, FADE_MS);
  useShieldAfterRow(ids);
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
      ListEmptyComponent={NoFavourites}
      isFavouritesList
    />
  );
}
