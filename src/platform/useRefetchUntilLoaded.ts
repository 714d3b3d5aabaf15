import { useEffect, useEffectEvent } from 'react';
import { runAfter } from './clock';
import { getRefetchDelay, isPermanentError } from './retries';

/**
 * The same as `refetchUntilLoaded` for readings that no query repeats by itself. What `readAgain` gives isn't waited for:
 * its failure comes back as the next `error`.
 */
export function useRefetchUntilLoaded(error: unknown, readAgain: () => unknown, pauseMs?: number) {
  const read = useEffectEvent(async () => {
    try {
      await readAgain();
    } catch {
      // The next error tells.
    }
  });
  useEffect(
    () =>
      error && !isPermanentError(error) ? runAfter(getRefetchDelay(error, pauseMs), () => void read()) : undefined,
    [error, pauseMs],
  );
}
