import { skipToken, useInfiniteQuery, useQuery } from '@tanstack/react-query';
import { type GatewayAccount, useGatewayAccount } from '../gateway/useGatewayAccount';
import { getNextOffset, keepPreviousDataForAccount, PAGINATION_LIMIT } from '../queryCache/pages';
import { fetchItems, fetchPageByAssetClassWithPrices, fetchPageByIdsWithPrices } from './fetchInstrumentPages';
import { getInstrumentsService } from './InstrumentsService';

/** Makes query keys independent of the ID order. */
const toIdSet = (ids: readonly string[]) => Object.fromEntries(ids.map((id) => [id, true]));

const getAccountKeyParts = (account?: GatewayAccount) => [account?.gateway, account?.id, account?.server];

const offsetPaging = { initialPageParam: 0, getNextPageParam: getNextOffset };

/** Loads the instruments of an asset class page by page. */
export function useInstrumentsByAssetClassWithPricesQuery(assetClass: string, limit = PAGINATION_LIMIT) {
  const account = useGatewayAccount();
  return useInfiniteQuery({
    queryKey: ['instruments', 'with-prices', 'assetClass', assetClass, limit, ...getAccountKeyParts(account)],
    queryFn: account
      ? ({ pageParam }) => fetchPageByAssetClassWithPrices(account, assetClass, pageParam, limit)
      : skipToken,
    ...offsetPaging,
  });
}

/**
 * Returns the given instruments in pages, in the order of `ids`. If only the order changes, the new order is used from
 * the next reload. Keeps the previous instruments while others are loading.
 */
export function useFavouriteInstrumentsWithPricesQuery(ids: readonly string[], limit = PAGINATION_LIMIT) {
  const account = useGatewayAccount();
  return useInfiniteQuery({
    queryKey: ['instruments', 'with-prices', 'ids', toIdSet(ids), ...getAccountKeyParts(account), limit],
    queryFn:
      account && ids.length > 0
        ? ({ pageParam }) => fetchPageByIdsWithPrices(account, ids, pageParam, limit)
        : skipToken,
    ...offsetPaging,
    placeholderData: keepPreviousDataForAccount(account),
  });
}

/** Returns the details for the given instruments, from the cache if possible. */
export function useUserInstrumentsQuery(ids: readonly string[], limit = PAGINATION_LIMIT) {
  const account = useGatewayAccount();
  return useQuery({
    queryKey: ['instruments', 'user-instruments', toIdSet(ids), ...getAccountKeyParts(account), limit],
    queryFn: account && ids.length > 0 ? () => getInstrumentsService(account).getInstruments(ids) : skipToken,
    refetchOnMount: false,
    refetchOnWindowFocus: false,
  });
}

export function usePaginatedInstrumentsByIdsQuery(ids: readonly string[], paginationLimit = PAGINATION_LIMIT) {
  const account = useGatewayAccount();
  return useInfiniteQuery({
    queryKey: ['instruments', 'user-instruments-pages', toIdSet(ids), ...getAccountKeyParts(account), paginationLimit],
    queryFn:
      account && ids.length > 0
        ? ({ pageParam }) => fetchItems(account, ids, { pageParam, paginationLimit })
        : skipToken,
    ...offsetPaging,
  });
}
