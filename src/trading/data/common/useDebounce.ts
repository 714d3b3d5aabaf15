import { useEffect, useState } from 'react';
import { runAfter } from '~/platform/clock';

/** Returns the value once it hasn't changed for `ms` milliseconds. Until then, returns the previous value. */
export function useDebounce<Value>(value: Value, ms: number): Value {
  const [debounced, setDebounced] = useState(value);
  useEffect(() => runAfter(ms, () => setDebounced(value)), [value, ms]);
  return debounced;
}
