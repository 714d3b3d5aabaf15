import { useEffect, useEffectEvent } from 'react';
import { runAfter } from './clock';
import { getRefetchDelay, isPermanentError } from './retries';

/** Like `refetchUntilLoadedOptions`, but for data that isn't loaded by a query. */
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
