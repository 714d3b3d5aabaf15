import { isClientError, useLoadData } from '~/page-kit';
import { useErrorHandling } from '../../core/errors/useErrorHandling';

/**
 * What the form for a card needs. Why the back end refuses it is told; any other failure is only for the form to show,
 * which offers another try.
 */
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
