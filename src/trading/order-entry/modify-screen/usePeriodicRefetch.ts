import { useEffect, useEffectEvent } from 'react';
import { useIsAppInForeground } from '~/platform/appState';
import { runEvery } from '~/platform/clock';
import { getRefetchDelay, getRequestedRetryDelay } from '~/platform/retries';

const REFETCH_INTERVAL_MS = 5000;

/**
 * Refetches data at regular intervals while the app is in the foreground, because the gateway doesn't report when a
 * take profit or stop loss is changed on another device. Also retries after an error. The interval is longer if the
 * server requests a longer delay.
 */
export function usePeriodicRefetch(
  refetch: (options: { cancelRefetch: boolean }) => unknown,
  isEnabled: boolean,
  error: unknown,
) {
  const isInForeground = useIsAppInForeground();
  const refetchNow = useEffectEvent(() => void refetch({ cancelRefetch: false }));
  const interval = getRequestedRetryDelay(error) ? getRefetchDelay(error, REFETCH_INTERVAL_MS) : REFETCH_INTERVAL_MS;
  useEffect(
    () => (isInForeground && isEnabled ? runEvery(interval, () => refetchNow()) : undefined),
    [isInForeground, isEnabled, interval],
  );
}
