/*
 * Loads an account's summary once and keeps it in the cache, without retries or refetches on focus
 * or reconnect.
 */
import { useQuery } from '@tanstack/react-query';
import { useTradingEngine } from './useTradingEngine';
import { enginePaths, type SummaryResponse } from './engineApi';

/** Currency and balance of the account, and the ID of its newest transaction. */
export type NativeAccountSummary = SummaryResponse;

/**
 * `options` are applied last and override the defaults. `useTransactionsQuery` passes a
 * `staleTime` of 0, which makes `refetchOnMount` take effect; with `Infinity`, loaded data never
 * goes stale by age.
 */
export function useAccountInfoQuery(accountID: string, options: { staleTime?: number } = {}) {
  const { marlUrl, getAccessToken, fetchFromEngine } = useTradingEngine();
  return useQuery({
    queryKey: ['account-info', marlUrl, accountID, getAccessToken],
    queryFn: ({ signal }) =>
      fetchFromEngine<NativeAccountSummary>({
        name: 'account summary',
        path: enginePaths.summary,
        ids: { accountID },
        signal,
      }),
    staleTime: Infinity,
    gcTime: Infinity,
    retry: false,
    refetchOnMount: true,
    refetchOnWindowFocus: false,
    refetchOnReconnect: false,
    ...options,
  });
}
