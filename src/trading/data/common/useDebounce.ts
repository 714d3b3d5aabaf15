import { useEffect, useState } from 'react';
import { runAfter } from '~/platform/clock';

/** Returns the value after it has stayed the same for `ms` milliseconds. Until then, returns the previous one. */
export function useDebounce<Value>(value: Value, ms: number): Value {
  const [debounced, setDebounced] = useState(value);
  useEffect(() => runAfter(ms, () => setDebounced(value)), [value, ms]);
  return debounced;
}
