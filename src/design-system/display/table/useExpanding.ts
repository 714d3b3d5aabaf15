import { useState } from 'react';

export type RowKey = string | number;

/** Tracks which rows are expanded. Several rows can be expanded at the same time. */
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
