import { useQuery } from '@tanstack/react-query';
import { readUntilThere } from '~/platform/createQueryClient';
import { useEngine } from './useEngine';
import { type AccountsAnswer, AccountTags, enginePaths } from './wire';

/** The user's accounts by their ids, with those tags that mean something here. */
export type AccountsMap = Partial<Record<string, { tags: AccountTags[] }>>;

const isKnown = (tag: string): tag is AccountTags => Object.values<string>(AccountTags).includes(tag);

export function useAccountsQuery() {
  const { marlUrl, getAccessToken, ask } = useEngine();
  return useQuery({
    queryKey: ['accounts', marlUrl, getAccessToken],
    queryFn: async ({ signal }): Promise<AccountsMap> => {
      const { accounts } = await ask<AccountsAnswer>({ name: 'accounts', path: enginePaths.accounts, signal });
      return Object.fromEntries(accounts.map(({ id, tags = [] }) => [id, { tags: tags.filter(isKnown) }]));
    },
    staleTime: Infinity,
    gcTime: Infinity,
    ...readUntilThere,
  });
}
