import { useQuery } from '@tanstack/react-query';
import { retryUpTo } from '~/platform/retries';
import { refetchUnlessFetching } from './refetchUnlessFetching';
import { hasQueryFailed } from './hasQueryFailed';
import { type TransactionsMap, transactionsToMap } from './transactionsToMap';
import { useAccountInfoQuery } from './useAccountInfoQuery';
import { useTradingEngine } from './useTradingEngine';
import { useInstrumentsQuery } from './useInstrumentsQuery';
import { enginePaths, type TransactionsResponse } from './engineApi';

/** The list starts this many IDs before the newest transaction. */
const MAX_TRANSACTIONS_TO_SHOW = 500;
const POLL_INTERVAL_MS = 5000;

export type Transactions = { transactions: TransactionsMap };

type TransactionsQueryOptions = {
  /** ID of a transaction that must be included, regardless of its age. */
  including?: string;
  staleTime?: number;
  gcTime?: number;
  refetchInterval?: false;
};

/**
 * Fetches the account's recent transactions, and polls every few seconds until a request fails. Also loads the
 * account's summary and instruments. If any of the three requests fails, `isError` is true and `refetch` repeats the
 * failed ones.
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
      // Stands for the instruments, which would be slow to compare.
      instruments.dataUpdatedAt,
      newest,
      including,
    ],
    queryFn: async ({ signal }): Promise<Transactions> => {
      const response = await fetchFromEngine<TransactionsResponse>({
        name: 'transactions',
        path: enginePaths.transactions,
        ids: { accountID },
        query: { id: String(getStartTransactionId(newest, including)) },
        signal,
      });
      return { transactions: transactionsToMap(response.transactions ?? [], instruments.data ?? {}) };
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

  const queries = [instruments, summary, transactions];
  const failed = queries.filter(hasQueryFailed);
  return {
    data: transactions.data,
    isLoading: transactions.isPending,
    isFetching: queries.some(({ isFetching }) => isFetching),
    isError: failed.length > 0,
    isSuccess: transactions.isSuccess,
    refetch: () => (failed.length > 0 ? failed : [transactions]).forEach(refetchUnlessFetching),
  };
}

/** Returns the transaction ID after which the requested list starts. */
export function getStartTransactionId(newest: string | undefined, including: string | undefined) {
  const defaultStart = Math.max(0, Number(newest) - MAX_TRANSACTIONS_TO_SHOW) || 0;
  const includedId = Number(including);
  return includedId > 0 ? Math.min(defaultStart, includedId - 1) : defaultStart;
}
