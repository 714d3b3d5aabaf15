import { CacheKey } from '../../core/api/CacheProvider';
import { useAjax } from '../../core/api/useAjax';
import { type SavedCard } from '../card-payment/SavedCard';

type NuveiOrder = { amount: number; currency: string; accountId: number; savedCardId?: number | string };

/** Returns the API calls for card deposits through Nuvei. The processor's frame charges the card. */
export function useNuvei() {
  const { get, post } = useAjax();
  const path = '/api/v1/nuvei';

  async function createInitialNuveiDeposit({ amount, currency, accountId, savedCardId }: NuveiOrder) {
    const body = {
      amount: String(amount),
      currency,
      destination_account: { id: String(accountId) },
      ...(savedCardId !== undefined && { nuvei_account_id: savedCardId }),
    };
    const response = await post<{ transferId?: string } | undefined>(`${path}/deposit-init`, body, {
      keysToRefresh: [CacheKey.ACCOUNTS],
    });
    return response?.transferId;
  }
  const openOrderStartSession = async (order: { amount: string; currency: string; transferId?: string }) =>
    (await post<{ sessionToken?: string } | undefined>(`${path}/open-order`, order))?.sessionToken;

  return {
    getCards: async () => (await get<{ accounts?: SavedCard[] }>(`${path}/nuvei-accounts`))?.accounts,
    getRemainingContribution: async () =>
      (await get<{ remainingContribution?: number }>(`${path}/remaining-contribution`))?.remainingContribution,

    /** Resolves to the session for the processor's frame. Doesn't move any money yet. */
    openOrder: async (deposit: NuveiOrder) => {
      const transferId = await createInitialNuveiDeposit(deposit);
      const { amount, currency } = deposit;
      const session = transferId && (await openOrderStartSession({ amount: String(amount), currency, transferId }));
      if (!session) throw new Error('The transfer ID or session token is missing from the response');
      return session;
    },
  };
}
