import { useState } from 'react';

export type RowKey = string | number;

/** Which rows are open: any number of them, each until it is pressed again. */
export function useExpanding() {
  const [expanded, setExpanded] = useState<ReadonlySet<RowKey>>(new Set());
  const expandRow = (key: RowKey) =>
    setExpanded((current) => {
      const next = new Set(current);
      if (!next.delete(key)) next.add(key);
      return next;
    });
  return { expandRow, checkIfRowExpanded: (key: RowKey) => expanded.has(key) };
}
