import { useQuery } from '@tanstack/react-query';
import { retryUpTo } from '~/platform/retries';
import { refetchUnlessFetching } from './refetchUnlessFetching';
import { hasQueryFailed } from './hasQueryFailed';
import { type TransactionsMap, transactionsToMap } from './transactionsToMap';
import { useAccountInfoQuery } from './useAccountInfoQuery';
import { useTradingEngine } from './useTradingEngine';
import { useInstrumentsQuery } from './useInstrumentsQuery';
import { enginePaths, type TransactionsResponse } from './engineApi';

/** The list goes back so many ids from the newest one. */
const MAX_TRANSACTIONS_TO_SHOW = 500;
const POLL_INTERVAL_MS = 5000;

export type Transactions = { transactions: TransactionsMap };

type TransactionsQueryOptions = {
  /** A transaction that must be among them, however old it is. */
  including?: string;
  staleTime?: number;
  gcTime?: number;
  refetchInterval?: false;
};

/**
 * The account's recent transactions, read again every few seconds until a reading fails. They need the account's
 * summary and instruments first: a failure of any of the three is one of all, and `refetch` asks for what has failed.
 */
export function useTransactionsQuery<Selected = Transactions>(
  accountID: string,
  select?: (transactions: Transactions) => Selected,
  { including, ...options }: TransactionsQueryOptions = {},
) {
  const { marlUrl, getAccessToken, fetchFromEngine } = useTradingEngine();
  const instruments = useInstrumentsQuery(accountID);
  const summary = useAccountInfoQuery(accountID, { staleTime: 0 });
  const newest = summary.data?.lastTransactionID;
  const isReady = instruments.data !== undefined && newest !== undefined;
  const transactions = useQuery({
    queryKey: [
      'transactions',
      marlUrl,
      accountID,
      getAccessToken,
      // Stands for the instruments, which are long to compare.
      instruments.dataUpdatedAt,
      newest,
      including,
    ],
    queryFn: async ({ signal }): Promise<Transactions> => {
      const answer = await fetchFromEngine<TransactionsResponse>({
        name: 'transactions',
        path: enginePaths.transactions,
        ids: { accountID },
        query: { id: String(getStartTransactionId(newest, including)) },
        signal,
      });
      return { transactions: transactionsToMap(answer.transactions ?? [], instruments.data ?? {}) };
    },
    select,
    enabled: isReady,
    staleTime: 0,
    gcTime: 0,
    retry: retryUpTo(2),
    refetchInterval: ({ state }) => (state.status === 'error' ? false : POLL_INTERVAL_MS),
    refetchOnMount: true,
    refetchOnWindowFocus: false,
    refetchOnReconnect: false,
    ...options,
  });

  const all = [instruments, summary, transactions];
  const failed = all.filter(hasQueryFailed);
  return {
    data: transactions.data,
    isLoading: transactions.isPending,
    isFetching: all.some(({ isFetching }) => isFetching),
    isError: failed.length > 0,
    isSuccess: transactions.isSuccess,
    refetch: () => (failed.length > 0 ? failed : [transactions]).forEach(refetchUnlessFetching),
  };
}

/** The engine tells what came after that id. */
export function getStartTransactionId(newest: string | undefined, including: string | undefined) {
  const usual = Math.max(0, Number(newest) - MAX_TRANSACTIONS_TO_SHOW) || 0;
  const wanted = Number(including);
  return wanted > 0 ? Math.min(usual, wanted - 1) : usual;
}
