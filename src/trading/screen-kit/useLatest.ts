import { type RefObject, useLayoutEffect, useRef } from 'react';

/** Returns a ref to the value from the latest render, for code that runs after an `await`. */
export function useLatest<Value>(value: Value): RefObject<Value> {
  const latest = useRef(value);
  useLayoutEffect(() => {
    latest.current = value;
  });
  return latest;
}
