import { useErrorHandling } from '../core/errors/useErrorHandling';
import { useFlow } from '../flow/FlowContext';

/**
 * Tells that something couldn't be read, but not above a payment that is on its way or done: whoever read that would
 * make it again.
 */
export function useReadingFailure() {
  const { defaultErrorHandler } = useErrorHandling();
  const { isPaymentOpen } = useFlow();
  return (failure: unknown): never => {
    if (isPaymentOpen()) throw failure;
    return defaultErrorHandler(failure);
  };
}
