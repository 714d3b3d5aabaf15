import { browser } from '~/platform/browser';
import { CacheKey } from '../../core/api/CacheProvider';
import { useAjax } from '../../core/api/useAjax';
import { type SavedCard } from '../card-payment/SavedCard';
import { createCardDeclinedError, requirePaymentId } from '../steps/requirePaymentId';

type SpreedlyDepositDetails = {
  amount: number;
  currency: string;
  accountId: number;
  brand?: string;
  /** Token for a new card. Saved cards use `savedCardId` instead. */
  token?: string;
  savedCardId?: number | string;
};

/** Authentication challenge from the user's bank, which has to be completed before the card is charged. */
export type BankChallenge = { id: number | string; token: string; address: string };

type InitResponse = {
  id?: number | string;
  spreedly_3ds2?: { state?: string; token?: string; challenge_url?: string };
};

const refreshOptions = { keysToRefresh: [CacheKey.ACCOUNTS] };

/** Returns the API calls for card deposits through Spreedly. */
export function useSpreedly() {
  const { get, post } = useAjax();
  const path = '/api/v1/spreedly';

  const complete = (transactionToken: string) =>
    post(`${path}/spreedly-complete`, { transactionToken }, refreshOptions);
  const getStatus = async (id: number | string) =>
    (await get<{ status?: string }>(`${path}/deposit-status/${encodeURIComponent(id)}`))?.status;

  return {
    getEnvironmentKey: async () => (await get<{ environmentKey?: string }>(`${path}/client-token`))?.environmentKey,
    getCards: async () => (await get<{ accounts?: SavedCard[] }>(`${path}/cards`))?.accounts,
    getRemainingContribution: async () =>
      (await get<{ remainingContribution?: number }>(`${path}/remaining_contribution`))?.remainingContribution,

    /**
     * Resolves to the challenge that the user has to complete, or to undefined if the card has already been charged.
     */
    depositInit: async ({ amount, currency, accountId, brand, token, savedCardId }: SpreedlyDepositDetails) => {
      const body = {
        amount: String(amount),
        browser_info: JSON.stringify(browser.getBrowserInfo()),
        currency,
        destination_account: { id: String(accountId) },
        brand,
        ...(token !== undefined && { payment_method_token: token }),
        ...(savedCardId !== undefined && { spreedly_account_id: savedCardId }),
      };
      const { id, spreedly_3ds2: secure } = requirePaymentId(
        await post<InitResponse | undefined>(`${path}/deposit-init`, body, refreshOptions),
      );
      if (secure?.state === 'succeeded') return undefined;
      if (secure?.state !== 'pending' || !secure.token || !secure.challenge_url)
        throw new Error('The response does not say whether the deposit succeeded');
      return { id, token: secure.token, address: secure.challenge_url } as BankChallenge;
    },

    /** Completes a deposit after the challenge. The outcome is only available from the deposit's status. */
    finishDeposit: async ({ id, token }: BankChallenge) => {
      const status = await complete(token)
        .then(() => getStatus(id))
        .catch((cause: unknown) => {
          throw new Error('The status of the deposit is unknown', { cause });
        });
      if (status === 'declined') throw createCardDeclinedError();
      if (status !== 'completed') throw new Error(`The deposit has the unexpected status "${status}"`);
    },
  };
}
