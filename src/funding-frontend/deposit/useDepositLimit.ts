import { useRef, useState } from 'react';
import { useAsync } from '~/page-kit';
import { type FundingRequestError } from '../core/api/AjaxHandler';
import { useErrorHandling } from '../core/errors/useErrorHandling';
import { useLogger } from '../core/logging/useLogger';
import { usePaymentFlow } from '../flow/PaymentFlowContext';
import { type DepositLimit, useDeposit } from '../payment-methods/limits/useDeposit';
import {
  type DepositState,
  getDepositLimitRefresh,
  hasReturnedFromPaymentPage,
} from '../payment-methods/state/depositState';
import { useDepositLoadErrorHandler } from './useDepositLoadErrorHandler';

/** Error code for users who may not deposit at all. */
const DEPOSIT_NOT_ALLOWED_ERROR = 2027;

/**
 * Loads the deposit limit at the beginning and end of each deposit, and also at each step of payments with
 * `refreshesLimitsAtEachStep`. Keeps the last limit if a request fails.
 */
export function useDepositLimit(state: DepositState) {
  const { getDepositLimits } = useDeposit();
  const { withErrorHandling } = useErrorHandling();
  const handleFailure = useDepositLoadErrorHandler();
  const { logError } = useLogger();
  const { isPaymentOpen } = usePaymentFlow();
  const [limit, setLimit] = useState<DepositLimit>();
  const hasLimit = useRef(false);
  const [failure, setFailure] = useState<'failed' | 'notAllowed'>();
  const [attempt, setAttempt] = useState(0);

  const { refetchKey, shouldRefetch } = getDepositLimitRefresh(state);
  useAsync(
    async () => {
      if (!shouldRefetch) return undefined;
      const newLimit = await withErrorHandling(getDepositLimits(), (error) => {
        const { data } = error as Partial<FundingRequestError>;
        if (data?.code === DEPOSIT_NOT_ALLOWED_ERROR) {
          // Ignored while a payment is open, because that payment may have used up the limit, and its receipt still has to
          // be shown.
          if (!isPaymentOpen() && !hasReturnedFromPaymentPage(state)) setFailure('notAllowed');
        } else handleFailure(error, hasLimit.current);
      });
      return newLimit;
    },
    (newLimit) => {
      if (!newLimit) return;
      hasLimit.current = true;
      setLimit(newLimit);
      setFailure(undefined);
    },
    (error) => {
      logError('Error occured during deposit limits fetching', error);
      setFailure('failed');
    },
    [refetchKey, attempt],
  );
  return {
    depositLimit: limit,
    isNotAllowed: failure === 'notAllowed',
    /** Whether the limit couldn't be loaded and no earlier limit is available. */
    hasFailed: failure === 'failed' && !limit,
    retry: () => {
      setFailure(undefined);
      setAttempt(attempt + 1);
    },
  };
}
