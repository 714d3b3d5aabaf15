import { isClientError, useLoadData } from '~/page-kit';
import { useErrorHandling } from '../../core/errors/useErrorHandling';

/** Loads the data for a card form. Client errors are displayed. For other errors, the form only offers a retry. */
export function useLoadCardData<Data>(load: () => Promise<Data>, dependencies: readonly unknown[]) {
  const { defaultErrorHandler, withErrorHandling } = useErrorHandling();
  return useLoadData(
    () =>
      withErrorHandling(load(), (failure) => {
        if (isClientError(failure)) defaultErrorHandler(failure);
        throw failure;
      }),
    dependencies,
  );
}
