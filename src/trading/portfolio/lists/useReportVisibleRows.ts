import { useEffect, useEffectEvent, useState } from 'react';

/**
 * Calls `onVisible` when the visible rows change, even if their indices stay the same. Returns a function for setting
 * the visible indices.
 */
export function useReportVisibleRows<Row extends { id: string }>(
  rows: readonly Row[],
  onVisible?: (rows: Row[]) => void,
) {
  const [indices, setIndices] = useState<readonly number[]>([]);
  const visible = indices.flatMap((index) => rows[index] ?? []);
  const ids = visible.map(({ id }) => id).join();
  const report = useEffectEvent(() => onVisible?.(visible));
  useEffect(() => report(), [ids]);
  return setIndices;
}
