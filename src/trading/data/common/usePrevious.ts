import { useState } from 'react';

/** What the value was before it last changed; nothing at first. */
export function usePrevious<Value>(value: Value): Value | undefined {
  const [seen, setSeen] = useState<{ value: Value; previous?: Value }>({ value });
  if (Object.is(value, seen.value)) return seen.previous;
  setSeen({ value, previous: seen.value });
  return seen.value;
}
