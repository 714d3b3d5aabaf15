import { useEffect, useRef } from 'react';
import { type Cancel, runAfter } from '~/platform/clock';

/** Returns a function that calls `run` with the latest value when there have been no calls for `ms` milliseconds. */
export function useDebouncedCallback<Value>(run: (value: Value) => void, ms: number) {
  const latestRun = useRef(run);
  const cancel = useRef<Cancel>(undefined);
  useEffect(() => {
    latestRun.current = run;
  });
  useEffect(() => () => cancel.current?.(), []);
  return (value: Value) => {
    cancel.current?.();
    cancel.current = runAfter(ms, () => latestRun.current(value));
  };
}
