import { useEffect, useRef } from 'react';
import { type Cancel, getElapsedTime, runAfter } from '~/platform/clock';

/**
 * Returns a throttled version of `report`, which is called at most once per interval. If more values arrive during an
 * interval, the last one is reported when the interval ends.
 */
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
