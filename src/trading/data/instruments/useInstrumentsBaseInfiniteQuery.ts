import { skipToken, useInfiniteQuery } from '@tanstack/react-query';
import { fetchAccountResource } from '../gateway/accountRequests';
import { parsePage } from '../gateway/responseParsers';
import { gatewayUrls } from '../gateway/gatewayUrls';
import { type GatewayAccount, useGatewayAccount } from '../gateway/useGatewayAccount';
import { getNextOffset, keepPreviousDataForAccount, PAGINATION_LIMIT } from '../queryCache/pages';
import { type InstrumentsPage } from './fetchInstruments';
import { type InstrumentBase } from './instrumentStore';
import { useRemovePreviousAccountQueries } from './useRemovePreviousAccountQueries';

export const INSTRUMENTS_BASE_MIN_SEARCH_LENGTH = 3;

/** If `count` is missing, this is the last page. */
export type InstrumentsBasePage = Partial<Omit<InstrumentsPage, 'data'>> & { data: InstrumentBase[] };

type Filter = { listId?: string; search?: string };

export async function fetchInstrumentsBase(
  { signal, ...account }: Omit<GatewayAccount, 'fund'> & { signal?: AbortSignal },
  offset = 0,
  limit = PAGINATION_LIMIT,
  { listId, search }: Filter = {},
): Promise<InstrumentsBasePage> {
  const parameters = {
    offset: String(offset),
    limit: String(limit),
    lists: listId || undefined,
    search: search?.trim() || undefined,
  };
  return parsePage<InstrumentBase>(
    await fetchAccountResource(account, gatewayUrls.instruments.instrumentsBase, parameters, signal),
    ['id'],
  );
}

/** Returns the rows of the instrument browser: a list, search results, or search results within a list. */
export function useInstrumentsBaseInfiniteQuery({ listId, search = '' }: Filter) {
  const account = useGatewayAccount();
  const phrase = search.trim();
  const isReady = phrase.length >= INSTRUMENTS_BASE_MIN_SEARCH_LENGTH || (Boolean(listId) && phrase === '');
  const keyPrefix = ['instruments-base-infinite', 'infinite', account?.gateway, account?.server, account?.id];
  const query = useInfiniteQuery({
    queryKey: [...keyPrefix, listId ?? '', phrase, PAGINATION_LIMIT],
    queryFn:
      account && isReady
        ? ({ pageParam, signal }) =>
            fetchInstrumentsBase({ ...account, signal }, pageParam, PAGINATION_LIMIT, { listId, search: phrase })
        : skipToken,
    initialPageParam: 0,
    getNextPageParam: getNextOffset,
    placeholderData: keepPreviousDataForAccount(account),
  });
  useRemovePreviousAccountQueries(account && keyPrefix);
  return query;
}
