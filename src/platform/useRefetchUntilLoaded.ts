import { useEffect, useEffectEvent } from 'react';
import { runAfter } from './clock';
import { getRefetchDelay, isPermanentError } from './retries';

/**
 * The same as `refetchUntilLoaded` for readings that no query repeats by itself. What `readAgain` gives isn't waited for:
 * its failure comes back as the next `error`.
 */
export function useRefetchUntilLoaded(error: unknown, refetch: () => unknown, delayMs?: number) {
  const refetchSafely = useEffectEvent(async () => {
    try {
      await refetch();
    } catch {
      // The next error tells.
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
