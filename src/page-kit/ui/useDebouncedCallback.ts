import { useEffect, useRef } from 'react';
import { type Cancel, runAfter } from '~/platform/clock';

/**
 * Returns a debounced version of `run`. It is called with the latest value after `ms` milliseconds without another
 * call.
 */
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
