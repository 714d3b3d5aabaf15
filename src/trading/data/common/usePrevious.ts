import { useState } from 'react';

/** Returns the value before its last change, or undefined if it hasn't changed. */
export function usePrevious<Value>(value: Value): Value | undefined {
  const [current, setCurrent] = useState<{ value: Value; previous?: Value }>({ value });
  if (Object.is(value, current.value)) return current.previous;
  setCurrent({ value, previous: current.value });
  return current.value;
}
