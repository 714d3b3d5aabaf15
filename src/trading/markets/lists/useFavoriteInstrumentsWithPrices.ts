import { infiniteQueryOptions, skipToken, useInfiniteQuery } from '@tanstack/react-query';
import { useEffect } from 'react';
import { type GatewayAccount, useGatewayAccount } from '../../data/gateway/useGatewayAccount';
import { fetchInstruments } from '../../data/instruments/fetchInstruments';
import { fetchPrices } from '../../data/prices/fetchPrices';
import { type InstrumentWithPrice, joinInstrumentsWithPrices } from '../../data/instruments/fetchInstrumentPages';
import { getInstrumentsService } from '../../data/instruments/InstrumentsService';
import { PAGINATION_LIMIT } from '../../data/queryCache/pages';
import { getNextFavouriteIds, hasUnfetchedFavouriteAbove } from './getNextFavouriteIds';

type FavouritesPage = { requestedIds: readonly string[]; rows: InstrumentWithPrice[] };

/** Fetches details and prices in parallel, because both need only the IDs. */
async function fetchFavouritesPage(account: GatewayAccount, requestedIds: readonly string[]): Promise<FavouritesPage> {
  if (requestedIds.length === 0) return { requestedIds, rows: [] };
  const [{ data }, prices] = await Promise.all([
    fetchInstruments(account, requestedIds, { paginationLimit: requestedIds.length }),
    fetchPrices(account, requestedIds),
  ]);
  getInstrumentsService(account).updateCache(data);
  return { requestedIds, rows: joinInstrumentsWithPrices(data, prices) };
}

/** How long a prefetched page stays fresh, in milliseconds. Its prices are streamed anyway. */
const FAVOURITES_STALE_TIME_MS = 5000;

export const getFavouritePagesQueryOptions = (account: GatewayAccount | undefined, ids: readonly string[]) =>
  infiniteQueryOptions({
    queryKey: ['instruments', 'with-prices', 'favourites', account?.gateway, account?.id, account?.server],
    queryFn: account && ids.length > 0 ? ({ pageParam }) => fetchFavouritesPage(account, pageParam) : skipToken,
    initialPageParam: ids.slice(0, PAGINATION_LIMIT),
    getNextPageParam: (_, pages: FavouritesPage[]) => getNextFavouriteIds(ids, pages),
    staleTime: FAVOURITES_STALE_TIME_MS,
  });

/**
 * Returns the favourites in the user's order, page by page. Adding, moving or removing a favourite only fetches
 * favourites that haven't been loaded yet. `data` is undefined until the first page has loaded.
 */
export function useFavoriteInstrumentsWithPrices(ids: readonly string[]) {
  const account = useGatewayAccount();
  const query = useInfiniteQuery(getFavouritePagesQueryOptions(account, ids));

  const rowsById = new Map(query.data?.pages.flatMap(({ rows }) => rows.map((row) => [row.instrument.id, row])));
  const rows = ids.flatMap((id) => rowsById.get(id) ?? []);

  // Favourites that were added on another device or moved up may belong among the visible rows, so load them without
  // waiting for the user to scroll.
  const { data, hasNextPage, isFetching, error, fetchNextPage } = query;
  const isMissingRows =
    data !== undefined &&
    hasNextPage &&
    (rows.length < PAGINATION_LIMIT || hasUnfetchedFavouriteAbove(ids, data.pages, rows.at(-1)?.instrument.id));
  useEffect(() => {
    if (isMissingRows && !isFetching && !error) void fetchNextPage();
  }, [isMissingRows, isFetching, error, fetchNextPage]);

  const isLoaded = ids.length === 0 || rows.length > 0 || (data !== undefined && !hasNextPage);
  return { ...query, data: isLoaded ? rows : undefined };
}
