import { useEffect, useState } from 'react';
import { runAfter } from '~/platform/clock';

/** The value, once it has stayed the same for so long; until then the one before. */
export function useDebounce<Value>(value: Value, ms: number): Value {
  const [settled, setSettled] = useState(value);
  useEffect(() => runAfter(ms, () => setSettled(value)), [value, ms]);
  return settled;
}
