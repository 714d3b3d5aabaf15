import { CacheKey } from '../api/CacheProvider';
import { useAjax } from '../api/useAjax';
import { type FundingTradingAccount, getDisplayId, type TradingAccountResponse } from './FundingTradingAccount';

/**
 * Returns the API calls for the user's trading accounts. They request live or demo accounts, depending on `useAppEnv`.
 */
export function useTradingAccounts() {
  const { get } = useAjax();
  /** Resolves to undefined if the request ended in a logout or a redirect. */
  const getTradingAccounts = async (refresh = false): Promise<FundingTradingAccount[] | undefined> => {
    const response = await get<{ accounts?: TradingAccountResponse[] }>('/api/v1/trading-accounts', {
      cacheKey: CacheKey.ACCOUNTS,
      refreshCache: refresh,
    });
    if (response === undefined) return undefined;
    if (!Array.isArray(response?.accounts)) return [];
    return response.accounts.map((account) => ({ ...account, display_account_id: getDisplayId(account) }));
  };
  return {
    getTradingAccounts,
    /** Rejects if the response contains no accounts. Only use this for users who have at least one account. */
    getRequiredAccounts: async () => {
      const accounts = await getTradingAccounts();
      if (!accounts?.length) throw new Error('The response contains no accounts');
      return accounts;
    },
  };
}
