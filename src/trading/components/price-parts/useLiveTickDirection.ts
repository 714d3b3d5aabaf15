import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useMemo } from 'react';
import { useIsAppInForeground } from '~/platform/appState';
import { createLiveTickDirection, type LiveTickDirection } from './createLiveTickDirection';

/** The mark of an instrument's last tick; it stands still while its screen isn't the one in use. */
export function useLiveTickDirection(instrumentId: string, initialChartPrice?: number): LiveTickDirection {
  // It remembers the last price, so another drawing must not make another one.
  const tickDirection = useMemo(
    () => createLiveTickDirection(instrumentId, initialChartPrice),
    [instrumentId, initialChartPrice],
  );
  const isInForeground = useIsAppInForeground();
  // Unlike `useIsFocused` this draws no row again when the user changes screens. It asks for a callback that stays.
  useFocusEffect(
    useCallback(() => {
      tickDirection.setRunning(isInForeground);
      return () => tickDirection.setRunning(false);
    }, [tickDirection, isInForeground]),
  );
  return tickDirection;
}
