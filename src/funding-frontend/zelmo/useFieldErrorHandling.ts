import { useErrorHandling } from '../core/errors/useErrorHandling';
import { standsAtFields } from './fieldErrors';

/** As that of all funding, but what the page says at its fields needs no banner. */
export function useFieldErrorHandling() {
  const { withErrorHandling, defaultErrorHandler, reportFailure, ...others } = useErrorHandling();
  const handle = (failure: unknown): never => {
    if (!standsAtFields(failure)) defaultErrorHandler(failure);
    reportFailure(failure);
    throw failure;
  };
  return { ...others, withErrorHandling: <Result>(promise: Promise<Result>) => withErrorHandling(promise, handle) };
}
