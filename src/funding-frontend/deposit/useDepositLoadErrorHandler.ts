import { isClientError } from '~/page-kit';
import { useErrorHandling } from '../core/errors/useErrorHandling';
import { usePaymentFlow } from '../flow/PaymentFlowContext';

/**
 * Tells that something couldn't be read, but not above a payment that is on its way or done: whoever read that would
 * make it again. Where it is known from before, the deposit goes on with that, and only a refusal is told.
 */
export function useDepositLoadErrorHandler() {
  const { defaultErrorHandler } = useErrorHandling();
  const { isPaymentOpen } = usePaymentFlow();
  return (failure: unknown, hasPreviousData = false): never => {
    if (isPaymentOpen() || (hasPreviousData && !isClientError(failure))) throw failure;
    return defaultErrorHandler(failure);
  };
}
