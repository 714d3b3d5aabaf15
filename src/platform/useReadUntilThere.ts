import { useEffect, useEffectEvent } from 'react';
import { after } from './clock';
import { isRefusal, nextReadMs } from './retries';

/**
 * The same as `readUntilThere` for readings that no query repeats by itself. What `readAgain` gives isn't waited for:
 * its failure comes back as the next `error`.
 */
export function useReadUntilThere(error: unknown, readAgain: () => unknown, pauseMs?: number) {
  const read = useEffectEvent(async () => {
    try {
      await readAgain();
    } catch {
      // The next error tells.
    }
  });
  useEffect(
    () => (error && !isRefusal(error) ? after(nextReadMs(error, pauseMs), () => void read()) : undefined),
    [error, pauseMs],
  );
}
