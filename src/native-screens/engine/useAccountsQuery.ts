/*
 * Loads the user's accounts and turns the engine's list into a map by ID, which then stays in the
 * cache.
 */
import { useQuery } from '@tanstack/react-query';
import { refetchUntilLoadedOptions } from '~/platform/createQueryClient';
import { useTradingEngine } from './useTradingEngine';
import { type AccountsResponse, AccountTags, enginePaths } from './engineApi';

/** The user's accounts by ID, with the tags that the app uses. */
export type AccountsMap = Partial<Record<string, { tags: AccountTags[] }>>;

/**
 * `Object.values` is widened to strings because `includes` would otherwise reject an arbitrary
 * string as its argument.
 */
const isAccountTag = (tag: string): tag is AccountTags => Object.values<string>(AccountTags).includes(tag);

export function useAccountsQuery() {
  const { marlUrl, getAccessToken, fetchFromEngine } = useTradingEngine();
  return useQuery({
    queryKey: ['accounts', marlUrl, getAccessToken],
    queryFn: async ({ signal }): Promise<AccountsMap> => {
      const { accounts } = await fetchFromEngine<AccountsResponse>({
        name: 'accounts',
        path: enginePaths.accounts,
        signal,
      });
      // Tags that aren't in `AccountTags` are dropped. An account without tags remains in the map
      // with an empty list.
      return Object.fromEntries(accounts.map(({ id, tags = [] }) => [id, { tags: tags.filter(isAccountTag) }]));
    },
    staleTime: Infinity,
    gcTime: Infinity,
    ...refetchUntilLoadedOptions,
  });
}
