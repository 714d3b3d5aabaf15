import { useEffect, useRef } from 'react';
import { after, type Cancel } from '~/platform/clock';

/** Calls the function once the calls have paused for a while, with what came last. */
export function useDebounced<Value>(run: (value: Value) => void, ms: number) {
  const newest = useRef(run);
  const cancel = useRef<Cancel>(undefined);
  useEffect(() => {
    newest.current = run;
  });
  useEffect(() => () => cancel.current?.(), []);
  return (value: Value) => {
    cancel.current?.();
    cancel.current = after(ms, () => newest.current(value));
  };
}
