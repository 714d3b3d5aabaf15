import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useMemo } from 'react';
import { useIsAppInForeground } from '~/platform/appState';
import { createLiveTickDirection, type LiveTickDirection } from './createLiveTickDirection';

/**
 * Returns the direction of an instrument's last price movement, which is shown for two seconds. This time stops while
 * the screen isn't focused.
 */
export function useLiveTickDirection(instrumentId: string, initialChartPrice?: number): LiveTickDirection {
  // Keep the same object between renders, because it stores the last price.
  const tickDirection = useMemo(
    () => createLiveTickDirection(instrumentId, initialChartPrice),
    [instrumentId, initialChartPrice],
  );
  const isInForeground = useIsAppInForeground();
  // Unlike `useIsFocused`, this doesn't re-render any rows when the user switches screens. The callback has to be
  // stable.
  useFocusEffect(
    useCallback(() => {
      tickDirection.setRunning(isInForeground);
      return () => tickDirection.setRunning(false);
    }, [tickDirection, isInForeground]),
  );
  return tickDirection;
}
