import { type RefObject, useLayoutEffect, useRef } from 'react';

/** The value as it was drawn last, for what goes on after a wait. */
export function useLatest<Value>(value: Value): RefObject<Value> {
  const latest = useRef(value);
  useLayoutEffect(() => {
    latest.current = value;
  });
  return latest;
}
