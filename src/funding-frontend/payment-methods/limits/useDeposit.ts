import { HttpError } from '~/platform/http';
import { useAjax } from '../../core/api/useAjax';

/** `amount` is the total limit, and `allowance` is the remaining part. */
export type DepositLimit = { allowance: number; amount: number; currency?: string };

type DepositLimitResponse = { allowance?: number | string | null; amount: number | string; currency?: string };

export function useDeposit() {
  const { get } = useAjax();
  return {
    getDepositLimits: async (): Promise<DepositLimit | undefined> => {
      const response = await get<DepositLimitResponse>('/api/v1/deposit-limits');
      // Otherwise, a missing allowance would be treated as a limit that is used up.
      if (response && response.allowance == null)
        throw new HttpError('ERR_UNREADABLE', 'The response contains no limit');
      return (
        response && {
          allowance: Number.parseFloat(String(response.allowance)),
          amount: Number.parseFloat(String(response.amount)),
          ...(response.currency && { currency: response.currency.toUpperCase() }),
        }
      );
    },
  };
}

const LIMIT_WARNING_THRESHOLD = 0.1;

/** Whether 10% or less of the limit is left. */
export const isNearDepositLimit = ({ allowance, amount }: DepositLimit) =>
  allowance / amount <= LIMIT_WARNING_THRESHOLD;

/**
 * Returns the remaining deposit limit. Returns undefined if the limit is in another currency, because the amounts can't
 * be compared.
 */
export const getAllowanceInCurrency = (currency: string | undefined, limit: DepositLimit | null | undefined) =>
  limit?.currency === currency ? limit?.allowance : undefined;
