import { skipToken, useQuery } from '@tanstack/react-query';
import { type InstrumentListId } from '../enumerations/instrumentLists';
import { useFlag } from '../flags/useFlag';
import { readFor } from '../gateway/accountCalls';
import { pageIn } from '../gateway/answers';
import { gatewayUrls } from '../gateway/gatewayUrls';
import { type GatewayAccount, useGatewayAccount } from '../gateway/useGatewayAccount';
import { useDropWithAccount } from './useDropWithAccount';

export type InstrumentListsReply = { data: { id: InstrumentListId }[] };

export const getInstrumentListsQueryKey = (server?: string, accountId?: string) => [
  'instruments-lists',
  server,
  accountId,
];

export const fetchInstrumentLists = async (account: Omit<GatewayAccount, 'fund'>): Promise<InstrumentListsReply> =>
  pageIn(await readFor(account, gatewayUrls.instruments.lists, {}), ['id']);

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
