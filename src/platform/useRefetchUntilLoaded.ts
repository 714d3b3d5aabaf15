import { useEffect, useEffectEvent } from 'react';
import { runAfter } from './clock';
import { getRefetchDelay, isPermanentError } from './retries';

/**
 * Does the same as `refetchUntilLoaded` for data that isn't loaded by a query. Errors of `refetch` are ignored, because
 * they are passed in as the next `error`.
 */
export function useRefetchUntilLoaded(error: unknown, refetch: () => unknown, delayMs?: number) {
  const refetchSafely = useEffectEvent(async () => {
    try {
      await refetch();
    } catch {
      // The failure is passed in as the next `error`.
    }
  });
  useEffect(
    () =>
      error && !isPermanentError(error)
        ? runAfter(getRefetchDelay(error, delayMs), () => void refetchSafely())
        : undefined,
    [error, delayMs],
  );
}
