import { CacheKey } from '../../core/api/CacheProvider';
import { useAjax } from '../../core/api/useAjax';

type Answer = { id?: number | string } | undefined;
const refresh = { keysToRefresh: [CacheKey.ACCOUNTS] };

/** Moves the money of practice accounts. */
export function useGame() {
  const { post } = useAjax();
  return {
    createGameDeposit: (accountId: string, amount: number, currency: string) =>
      post<Answer>(
        'api/v1/game/deposit',
        { destination_account: { id: accountId }, amount: String(amount), currency },
        refresh,
      ),
    createWithdrawalDeposit: async (accountId: string, amount: number, currency: string) => {
      const body = { source_account: { id: accountId }, amount: String(amount), currency };
      return (await post<Answer>('api/v1/game/withdrawal', body, refresh))?.id;
    },
  };
}
