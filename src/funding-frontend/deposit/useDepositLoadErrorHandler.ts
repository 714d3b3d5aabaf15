import { isClientError } from '~/page-kit';
import { useErrorHandling } from '../core/errors/useErrorHandling';
import { usePaymentFlow } from '../flow/PaymentFlowContext';

/**
 * Returns a function that displays a loading error. Errors during and after a payment aren't displayed, because the
 * user might pay again. If there is previous data, only client errors are displayed.
 */
export function useDepositLoadErrorHandler() {
  const { defaultErrorHandler } = useErrorHandling();
  const { isPaymentOpen } = usePaymentFlow();
  return (failure: unknown, hasPreviousData = false): never => {
    if (isPaymentOpen() || (hasPreviousData && !isClientError(failure))) throw failure;
    return defaultErrorHandler(failure);
  };
}
