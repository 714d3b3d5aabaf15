import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useMemo } from 'react';
import { useIsAppInForeground } from '~/platform/appState';
import { createLiveTickDirection, type LiveTickDirection } from './createLiveTickDirection';

/**
 * Returns the direction of an instrument's last price movement. After two seconds, the direction is reset to
 * `PriceMovement.None`. The timer stops while the screen isn't focused.
 */
export function useLiveTickDirection(instrumentId: string, initialChartPrice?: number): LiveTickDirection {
  // Memoised because it stores the last price.
  const tickDirection = useMemo(
    () => createLiveTickDirection(instrumentId, initialChartPrice),
    [instrumentId, initialChartPrice],
  );
  const isInForeground = useIsAppInForeground();
  // Unlike `useIsFocused`, this doesn't re-render the rows when the user switches screens. The callback must be
  // memoised.
  useFocusEffect(
    useCallback(() => {
      tickDirection.setRunning(isInForeground);
      return () => tickDirection.setRunning(false);
    }, [tickDirection, isInForeground]),
  );
  return tickDirection;
}
