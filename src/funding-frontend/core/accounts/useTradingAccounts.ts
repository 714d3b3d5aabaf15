import { CacheKey } from '../api/CacheProvider';
import { useAjax } from '../api/useAjax';
import { type FundingTradingAccount, getDisplayId, type ListedTradingAccount } from './FundingTradingAccount';

/** The user's trading accounts of the fund that the screen is for. */
export function useTradingAccounts() {
  const { get } = useAjax();
  return {
    getTradingAccounts: async (refresh = false): Promise<FundingTradingAccount[]> => {
      const answer = await get<{ accounts?: ListedTradingAccount[] }>('/api/v1/trading-accounts', {
        cacheKey: CacheKey.ACCOUNTS,
        refreshCache: refresh,
      });
      if (!Array.isArray(answer?.accounts)) return [];
      return answer.accounts.map((account) => ({ ...account, display_account_id: getDisplayId(account) }));
    },
  };
}
