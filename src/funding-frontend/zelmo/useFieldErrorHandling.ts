import { isClientError } from '~/page-kit';
import { useErrorHandling } from '../core/errors/useErrorHandling';
import { hasOnlyFieldErrors } from './fieldErrors';

/**
 * As that of all funding, but what the page says at its fields needs no banner, and where a page `canGoOn` without the
 * answer, no fault leads away from it.
 */
export function useFieldErrorHandling() {
  const { withErrorHandling, defaultErrorHandler, reportFailure, ...others } = useErrorHandling();
  const handle = (failure: unknown, canContinue: boolean): never => {
    const isQuiet = hasOnlyFieldErrors(failure) || (canContinue && !isClientError(failure));
    if (!isQuiet) defaultErrorHandler(failure);
    reportFailure(failure);
    throw failure;
  };
  return {
    ...others,
    withErrorHandling: <Result>(promise: Promise<Result>, canContinue = false) =>
      withErrorHandling(promise, (failure) => handle(failure, canContinue)),
  };
}
