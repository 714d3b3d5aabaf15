import { useEffect, useRef } from 'react';
import { type Cancel, getElapsedTime, runAfter } from '~/platform/clock';

/** Passes a value on at most once in the given time; the last one of a series is passed on late, but never lost. */
export function useThrottledCallback<Value>(ms: number, report: ((value: Value) => void) | undefined) {
  const reportedAt = useRef(-Infinity);
  const cancelLate = useRef<Cancel>(undefined);
  useEffect(() => () => cancelLate.current?.(), []);
  return (value: Value) => {
    cancelLate.current?.();
    if (!report) return;
    const pass = () => {
      reportedAt.current = getElapsedTime();
      report(value);
    };
    const wait = reportedAt.current + ms - getElapsedTime();
    if (wait > 0) cancelLate.current = runAfter(wait, pass);
    else pass();
  };
}
