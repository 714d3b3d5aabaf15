import { useEffect, useRef } from 'react';
import { after, type Cancel, elapsed } from '~/platform/clock';

/** Passes a value on at most once in the given time; the last one of a series is passed on late, but never lost. */
export function useThrottled<Value>(ms: number, report: ((value: Value) => void) | undefined) {
  const reportedAt = useRef(-Infinity);
  const cancelLate = useRef<Cancel>(undefined);
  useEffect(() => () => cancelLate.current?.(), []);
  return (value: Value) => {
    cancelLate.current?.();
    if (!report) return;
    const pass = () => {
      reportedAt.current = elapsed();
      report(value);
    };
    const wait = reportedAt.current + ms - elapsed();
    if (wait > 0) cancelLate.current = after(wait, pass);
    else pass();
  };
}
