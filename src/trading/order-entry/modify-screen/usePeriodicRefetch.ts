import { useEffect, useEffectEvent } from 'react';
import { useIsAppInForeground } from '~/platform/appState';
import { runEvery } from '~/platform/clock';
import { getRefetchDelay, getRetryAfter } from '~/platform/retries';

const REFETCH_INTERVAL_MS = 5000;

/** The gateway tells nobody of a level that was moved elsewhere, so whoever changes one looks again and again; so does whoever
 * waits for the network. A busy server that asks for more time by its `error` gets it. */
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
