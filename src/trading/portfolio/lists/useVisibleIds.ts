import { useState } from 'react';
import { useDebounce } from '../../data/common/useDebounce';

type Row = { id: string };

/** Before the list has told what is on the screen. */
const FIRST_ROWS = 6;
/** So long the rows on the screen must have stayed the same. */
const SETTLED_MS = 500;

/** Of which rows the live figures are asked for: those that are seen. */
export function useVisibleIds(rows: readonly Row[] = []) {
  const [visible, setVisible] = useState<readonly Row[]>([]);
  const seen = visible.length > 0 && rows.length > 0 ? visible : rows.slice(0, FIRST_ROWS);
  const ids = useDebounce(seen.map(({ id }) => id).join(), SETTLED_MS);
  return { ids: ids ? ids.split(',') : undefined, setVisible };
}
