import { useEffect, useState } from 'react';
import { runAfter } from '~/platform/clock';

/** The value, once it has stayed the same for so long; until then the one before. */
export function useDebounce<Value>(value: Value, ms: number): Value {
  const [debounced, setDebounced] = useState(value);
  useEffect(() => runAfter(ms, () => setDebounced(value)), [value, ms]);
  return debounced;
}
