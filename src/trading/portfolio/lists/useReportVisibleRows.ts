import { useEffect, useEffectEvent, useState } from 'react';

/** Takes the places that are on the screen and tells their rows: places stay there while the rows on them change. */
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
