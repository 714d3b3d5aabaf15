import { skipToken, useQuery } from '@tanstack/react-query';
import { type InstrumentListId } from '../enumerations/instrumentLists';
import { useFlag } from '../flags/useFlag';
import { fetchAccountResource } from '../gateway/accountRequests';
import { parsePage } from '../gateway/responseParsers';
import { gatewayUrls } from '../gateway/gatewayUrls';
import { type GatewayAccount, useGatewayAccount } from '../gateway/useGatewayAccount';
import { useRemovePreviousAccountQueries } from './useRemovePreviousAccountQueries';

export type InstrumentListsReply = { data: { id: InstrumentListId }[] };

export const getInstrumentListsQueryKey = (server?: string, accountId?: string) => [
  'instruments-lists',
  server,
  accountId,
];

export const fetchInstrumentLists = async (account: Omit<GatewayAccount, 'fund'>): Promise<InstrumentListsReply> =>
  parsePage(await fetchAccountResource(account, gatewayUrls.instruments.lists, {}), ['id']);

/** Returns the gateway's instrument lists. Loaded only once per account, because they don't change. */
export function useInstrumentListsQuery() {
  const account = useGatewayAccount();
  const isShown = useFlag('currentTicket');
  const queryKey = getInstrumentListsQueryKey(account?.server, account?.id);
  const query = useQuery({
    queryKey,
    queryFn: account && isShown ? () => fetchInstrumentLists(account) : skipToken,
    staleTime: Infinity,
    gcTime: Infinity,
    refetchOnMount: false,
    refetchOnWindowFocus: false,
    refetchOnReconnect: false,
  });
  useRemovePreviousAccountQueries(account && queryKey);
  return query;
}
