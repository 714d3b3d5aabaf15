import { isClientError } from '~/page-kit';
import { useErrorHandling } from '../core/errors/useErrorHandling';
import { usePaymentFlow } from '../flow/PaymentFlowContext';

/**
 * Returns a function that displays a loading error. During and after a payment, errors aren't displayed, because the
 * user might miss the outcome and pay again. If there is previous data, only client errors are displayed.
 */
export function useDepositLoadErrorHandler() {
  const { defaultErrorHandler } = useErrorHandling();
  const { isPaymentOpen } = usePaymentFlow();
  return (failure: unknown, hasPreviousData = false): never => {
    if (isPaymentOpen() || (hasPreviousData && !isClientError(failure))) throw failure;
    return defaultErrorHandler(failure);
  };
}
