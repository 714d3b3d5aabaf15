import { useEffect, useRef } from 'react';
import { type Cancel, getElapsedTime, runAfter } from '~/platform/clock';

/** Passes a value on at most once in the given time; the last one of a series is passed on late, but never lost. */
export function useThrottledCallback<Value>(ms: number, report: ((value: Value) => void) | undefined) {
  const lastReportedAt = useRef(-Infinity);
  const cancelDelayedReport = useRef<Cancel>(undefined);
  useEffect(() => () => cancelDelayedReport.current?.(), []);
  return (value: Value) => {
    cancelDelayedReport.current?.();
    if (!report) return;
    const reportNow = () => {
      lastReportedAt.current = getElapsedTime();
      report(value);
    };
    const remainingMs = lastReportedAt.current + ms - getElapsedTime();
    if (remainingMs > 0) cancelDelayedReport.current = runAfter(remainingMs, reportNow);
    else reportNow();
  };
}
