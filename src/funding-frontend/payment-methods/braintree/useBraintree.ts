/*
 * Wraps the Braintree endpoints, which share one base path, and unpacks their responses. The two
 * getters return undefined if the response or the field is missing, so callers have to check.
 */
import { CacheKey } from '../../core/api/CacheProvider';
import { useAjax } from '../../core/api/useAjax';
import { requirePaymentId } from '../steps/requirePaymentId';
import { type BraintreeDeposit, buildBraintreeDepositBody } from './buildBraintreeDepositBody';

/** Returns the API calls for card deposits through Braintree. */
export function useBraintree() {
  const { get, post } = useAjax();
  const path = 'api/v1/braintree';
  return {
    getBraintreeClientToken: async (currency: string) =>
      (await get<{ token?: string }>(`${path}/client-token/${encodeURIComponent(currency)}`))?.token,
    getBraintreeRemainingContribution: async () =>
      (await get<{ remainingContribution?: number }>(`${path}/remaining_contribution`))?.remainingContribution,
    // The response may lack an id, so it passes through requirePaymentId before the caller gets
    // it. The accounts key is listed for refreshing because a deposit affects account data.
    createBraintreeDeposit: async (deposit: BraintreeDeposit) =>
      requirePaymentId(
        await post<{ id?: number | string } | undefined>(`${path}/deposits`, buildBraintreeDepositBody(deposit), {
          keysToRefresh: [CacheKey.ACCOUNTS],
        }),
      ),
  };
}
