import { useEffect, useState } from 'react';
import { after } from '~/platform/clock';

/** The value, once it has stayed the same for so long; until then the one before. */
export function useDebounce<Value>(value: Value, ms: number): Value {
  const [settled, setSettled] = useState(value);
  useEffect(() => after(ms, () => setSettled(value)), [value, ms]);
  return settled;
}
