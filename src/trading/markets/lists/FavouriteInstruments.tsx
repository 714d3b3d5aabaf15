/*
 * Joins two requests: the favourites supply the IDs, and the IDs determine which instruments with
 * prices are loaded. The IDs pass through a delayed removal first, and the delayed list drives
 * both the shield and the instrument query. A failure of either request leads to the same error,
 * and refreshing covers both.
 */
import { useFavouriteInstruments } from '../../data/favourites/useFavouriteInstruments';
import { useLoader } from '../../data/loader/loaders';
import { type InstrumentListProps } from './InstrumentListProps';
import { ROW_FADE_MS } from '../rows/SwipeableRowProps';
import { List } from './List';
import { ListLoadError } from './ListLoadError';
import { FavouritesEmptyState } from './FavouritesEmptyState';
import { RefreshControl } from './RefreshControl';
import { useFavoriteInstrumentsWithPrices } from './useFavoriteInstrumentsWithPrices';
import { useDelayedRemoval } from './useDelayedRemoval';
import { useShieldAfterRowRemoval } from './useShieldAfterRowRemoval';

/**
 * Shared, so that the hook gets the same reference on each render while there are no favourites to
 * pass.
 */
const noIds: readonly string[] = [];

/** The user's favourites. A removed instrument stays visible until the server has saved the change. */
export function FavouriteInstruments({ onInstrumentRatePress }: InstrumentListProps) {
  const favourites = useFavouriteInstruments();
  const ids = useDelayedRemoval(favourites.data ?? noIds, ROW_FADE_MS);
  useShieldAfterRowRemoval(ids);
  const instruments = useFavoriteInstrumentsWithPrices(ids);
  const isFetching = favourites.isFetching || instruments.isFetching;
  useLoader(isFetching);

  // Without IDs there are no instruments to request. `Promise.all` then gets `false`, which counts
  // as already settled.
  const refresh = () => Promise.all([favourites.refetch(), ids.length > 0 && instruments.refetch()]);
  const isLoaded = favourites.data && instruments.data;
  if (!isLoaded) {
    // Waits until neither request is in flight, so that one failure isn't shown while the other
    // request is still loading.
    const hasFailed = !isFetching && (favourites.error ?? instruments.error);
    return hasFailed ? <ListLoadError onRetry={() => void refresh()} /> : null;
  }
  return (
    <List
      data={instruments.data}
      isFetching={instruments.isFetching}
      hasNextPageError={instruments.isFetchNextPageError}
      fetchMore={() => instruments.hasNextPage && void instruments.fetchNextPage()}
      onInstrumentRatePress={onInstrumentRatePress}
      refreshControl={<RefreshControl onRefresh={refresh} />}
      ListEmptyComponent={FavouritesEmptyState}
      isFavouritesList
    />
  );
}
