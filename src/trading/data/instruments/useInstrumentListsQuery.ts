import { skipToken, useQuery } from '@tanstack/react-query';
import { type InstrumentListId } from '../enumerations/instrumentLists';
import { useFlag } from '../flags/useFlag';
import { gatewayUrls, getUrlWithParams } from '../gateway/gatewayUrls';
import { fetchData } from '../gateway/requests';
import { accountParameters, type GatewayAccount, useGatewayAccount } from '../gateway/useGatewayAccount';
import { useDropWithAccount } from './useDropWithAccount';

export type InstrumentListsReply = { data: { id: InstrumentListId }[] };

export const getInstrumentListsQueryKey = (server?: string, accountId?: string) => [
  'instruments-lists',
  server,
  accountId,
];

export const fetchInstrumentLists = (account: Omit<GatewayAccount, 'fund'>): Promise<InstrumentListsReply> =>
  fetchData(
    account.gateway.uri + getUrlWithParams(gatewayUrls.instruments.lists, accountParameters(account)),
    account.getAccessToken,
  );

/** The lists that the gateway keeps. They stay the same as long as the account does. */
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
  useDropWithAccount(account && queryKey);
  return query;
}
