import { useEffect, useEffectEvent } from 'react';
import { useIsAppInForeground } from '~/platform/appState';
import { runEvery } from '~/platform/clock';
import { getRefetchDelay, getRetryAfter } from '~/platform/retries';

const REFETCH_INTERVAL_MS = 5000;

/**
 * Refetches data at regular intervals while the app is in the foreground. The gateway doesn't report when levels are
 * changed on another device. Also used to try again after an error. If the server's `error` asks for a longer delay,
 * the interval is longer.
 */
export function usePeriodicRefetch(
  refetch: (options: { cancelRefetch: boolean }) => unknown,
  isEnabled: boolean,
  error: unknown,
) {
  const isInForeground = useIsAppInForeground();
  const refetchNow = useEffectEvent(() => void refetch({ cancelRefetch: false }));
  const interval = getRetryAfter(error) ? getRefetchDelay(error, REFETCH_INTERVAL_MS) : REFETCH_INTERVAL_MS;
  useEffect(
    () => (isInForeground && isEnabled ? runEvery(interval, () => refetchNow()) : undefined),
    [isInForeground, isEnabled, interval],
  );
}
