import { useEffect, useEffectEvent } from 'react';
import { runAfter } from './clock';
import { getRefetchDelay, isPermanentError } from './retries';

/**
 * Refetches data after a failure until it is loaded or fails permanently. Unlike `refetchUntilLoadedOptions`, also
 * works for data that isn't loaded with TanStack Query.
 */
export function useRefetchUntilLoaded(error: unknown, refetch: () => unknown, delayMs?: number) {
  const refetchSafely = useEffectEvent(async () => {
    try {
      await refetch();
    } catch {
      // The caller passes the new failure to this hook as `error`.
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
