import { CacheKey } from '../api/CacheProvider';
import { useAjax } from '../api/useAjax';
import { type FundingTradingAccount, getDisplayId, type TradingAccountResponse } from './FundingTradingAccount';

/** The user's trading accounts of the fund that the screen is for. */
export function useTradingAccounts() {
  const { get } = useAjax();
  /** Gives nothing where the reading leads to a logout or to another page. */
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
    /** For a user who has some: a list without any says nothing of them. */
    getKnownAccounts: async () => {
      const accounts = await getTradingAccounts();
      if (!accounts?.length) throw new Error('The answer holds no accounts');
      return accounts;
    },
  };
}
