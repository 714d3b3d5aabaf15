import { useQuery } from '@tanstack/react-query';
import { useEngine } from './useEngine';
import { enginePaths, type SummaryAnswer } from './wire';

/** The account's currency, its balance and the number of its newest transaction. */
export type NativeAccountSummary = SummaryAnswer;

export function useAccountInfoQuery(accountID: string, options: { staleTime?: number } = {}) {
  const { marlUrl, getAccessToken, ask } = useEngine();
  return useQuery({
    queryKey: ['account-info', marlUrl, accountID, getAccessToken],
    queryFn: ({ signal }) =>
      ask<NativeAccountSummary>({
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
