import { useState } from 'react';

/** What the value was before it last changed; nothing at first. */
export function usePrevious<Value>(value: Value): Value | undefined {
  const [current, setCurrent] = useState<{ value: Value; previous?: Value }>({ value });
  if (Object.is(value, current.value)) return current.previous;
  setCurrent({ value, previous: current.value });
  return current.value;
}
