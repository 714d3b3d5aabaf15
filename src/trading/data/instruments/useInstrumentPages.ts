import { skipToken, useInfiniteQuery, useQuery } from '@tanstack/react-query';
import { type GatewayAccount, useGatewayAccount } from '../gateway/useGatewayAccount';
import { keepWithinAccount, nextOffset, PAGINATION_LIMIT } from '../queryCache/pages';
import { fetchItems, fetchPageByAssetClassWithPrices, fetchPageByIdsWithPrices } from './fetchPages';
import { instrumentsServiceOf } from './InstrumentsService';

/** The same ids in another order make the same key. */
const idSet = (ids: readonly string[]) => Object.fromEntries(ids.map((id) => [id, true]));

const accountKey = (account?: GatewayAccount) => [account?.gateway, account?.id, account?.server];

const paged = { initialPageParam: 0, getNextPageParam: nextOffset };

/** The instruments of one asset class, page by page. */
export function useInstrumentsByAssetClassWithPricesQuery(assetClass: string, limit = PAGINATION_LIMIT) {
  const account = useGatewayAccount();
  return useInfiniteQuery({
    queryKey: ['instruments', 'with-prices', 'assetClass', assetClass, limit, ...accountKey(account)],
    queryFn: account
      ? ({ pageParam }) => fetchPageByAssetClassWithPrices(account, assetClass, pageParam, limit)
      : skipToken,
    ...paged,
  });
}

/** The given instruments in their order, page by page. While others load, the former ones stay. */
export function useFavouriteInstrumentsWithPricesQuery(ids: readonly string[], limit = PAGINATION_LIMIT) {
  const account = useGatewayAccount();
  return useInfiniteQuery({
    queryKey: ['instruments', 'with-prices', 'ids', idSet(ids), ...accountKey(account), limit],
    queryFn:
      account && ids.length > 0
        ? ({ pageParam }) => fetchPageByIdsWithPrices(account, ids, pageParam, limit)
        : skipToken,
    ...paged,
    placeholderData: keepWithinAccount(account),
  });
}

/** The details of the given instruments, from the cache where they are known. */
export function useUserInstrumentsQuery(ids: readonly string[], limit = PAGINATION_LIMIT) {
  const account = useGatewayAccount();
  return useQuery({
    queryKey: ['instruments', 'user-instruments', idSet(ids), ...accountKey(account), limit],
    queryFn: account && ids.length > 0 ? () => instrumentsServiceOf(account).getInstruments(ids) : skipToken,
    refetchOnMount: false,
    refetchOnWindowFocus: false,
  });
}

export function usePaginatedInstrumentsByIdsQuery(ids: readonly string[], paginationLimit = PAGINATION_LIMIT) {
  const account = useGatewayAccount();
  return useInfiniteQuery({
    queryKey: ['instruments', 'user-instruments-pages', idSet(ids), ...accountKey(account), paginationLimit],
    queryFn:
      account && ids.length > 0
        ? ({ pageParam }) => fetchItems(account, ids, { pageParam, paginationLimit })
        : skipToken,
    ...paged,
  });
}
