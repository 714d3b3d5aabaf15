import { useIsFocused } from '@react-navigation/native';
import { useEffect, useMemo } from 'react';
import { useInFront } from '~/platform/appState';
import { createTickMark, type TickMark } from './tickMark';

/** The mark of an instrument's last tick; it stands still while its screen isn't the one in use. */
export function useTickMark(instrumentId: string, initialChartPrice?: number): TickMark {
  // It remembers the last price, so another drawing must not make another one.
  const mark = useMemo(() => createTickMark(instrumentId, initialChartPrice), [instrumentId, initialChartPrice]);
  const isFocused = useIsFocused();
  const isInFront = useInFront();
  const isInUse = isFocused && isInFront;
  useEffect(() => {
    mark.setRunning(isInUse);
    return () => mark.setRunning(false);
  }, [mark, isInUse]);
  return mark;
}
