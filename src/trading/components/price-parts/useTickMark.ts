import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useMemo } from 'react';
import { useInFront } from '~/platform/appState';
import { createTickMark, type TickMark } from './tickMark';

/** The mark of an instrument's last tick; it stands still while its screen isn't the one in use. */
export function useTickMark(instrumentId: string, initialChartPrice?: number): TickMark {
  // It remembers the last price, so another drawing must not make another one.
  const mark = useMemo(() => createTickMark(instrumentId, initialChartPrice), [instrumentId, initialChartPrice]);
  const isInFront = useInFront();
  // Unlike `useIsFocused` this draws no row again when the user changes screens. It asks for a callback that stays.
  useFocusEffect(
    useCallback(() => {
      mark.setRunning(isInFront);
      return () => mark.setRunning(false);
    }, [mark, isInFront]),
  );
  return mark;
}
