import { CacheKey } from '../../core/api/CacheProvider';
import { useAjax } from '../../core/api/useAjax';

/** Returns the API call that adds money to a demo account. */
export function useGame() {
  const { post } = useAjax();
  return {
    createGameDeposit: (accountId: string, amount: number, currency: string) =>
      post<{ id?: number | string } | undefined>(
        'api/v1/game/deposit',
        { destination_account: { id: accountId }, amount: String(amount), currency },
        { keysToRefresh: [CacheKey.ACCOUNTS] },
      ),
  };
}
