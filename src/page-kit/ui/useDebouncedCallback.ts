import { useEffect, useRef } from 'react';
import { type Cancel, runAfter } from '~/platform/clock';

/** Calls the function once the calls have paused for a while, with what came last. */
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
