import { useEffect, useEffectEvent, useState } from 'react';

/**
 * Calls `onVisible` with the visible rows. Returns a function for setting the visible indices. The rows can also change
 * while the indices stay the same.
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
