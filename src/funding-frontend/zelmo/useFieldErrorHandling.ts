import { isClientError } from '~/page-kit';
import { useErrorHandling } from '../core/errors/useErrorHandling';
import { hasOnlyFieldErrors } from './fieldErrors';

/**
 * Like `useErrorHandling`, but doesn't show a banner for errors that the page shows next to its fields. If
 * `canContinue` is true, only client errors are displayed. Other failures are only reported, so that they don't open
 * the error page.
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
