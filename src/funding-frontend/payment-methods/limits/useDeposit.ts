import { HttpError } from '~/platform/http';
import { useAjax } from '../../core/api/useAjax';

/** What the user may deposit in all, and what is left of it. */
export type DepositLimit = { allowance: number; amount: number; currency?: string };

type DepositLimitResponse = { allowance?: number | string | null; amount: number | string; currency?: string };

export function useDeposit() {
  const { get } = useAjax();
  return {
    getDepositLimits: async (): Promise<DepositLimit | undefined> => {
      const response = await get<DepositLimitResponse>('/api/v1/deposit-limits');
      // It would pass for a limit that is reached.
      if (response && response.allowance == null) throw new HttpError('ERR_UNREADABLE', 'The answer names no limit');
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

/** Little is left of the limit. */
export const isNearDepositLimit = ({ allowance, amount }: DepositLimit) =>
  allowance / amount <= LIMIT_WARNING_THRESHOLD;

/** What is left of the limit, for amounts in the currency; figures of different currencies can't be compared. */
export const getAllowanceInCurrency = (currency: string | undefined, limit: DepositLimit | null | undefined) =>
  limit?.currency === currency ? limit?.allowance : undefined;
