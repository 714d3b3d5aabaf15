import { useState } from 'react';
import { useDebouncedKeys } from '../../data/graphql/useDebouncedKeys';

type Row = { id: string; instrument: object | null };

/** Before the list has told what is on the screen. */
const INITIAL_VISIBLE_ROWS = 6;
const VISIBLE_ROWS_DEBOUNCE_MS = 500;

/** What isn't listed any more doesn't move, and an update with half of it would have the list read again, for ever. */
const hasInstrument = ({ instrument }: Row) => instrument !== null;

/** The trades or orders on the screen, whose live figures the GraphQL service is asked for. */
export function useVisibleRowIds(rows: readonly Row[] = []) {
  const [visible, setVisible] = useState<readonly Row[]>([]);
  const visibleRows = visible.length > 0 && rows.length > 0 ? visible : rows.slice(0, INITIAL_VISIBLE_ROWS);
  const ids = useDebouncedKeys(
    visibleRows.filter(hasInstrument).map(({ id }) => id),
    VISIBLE_ROWS_DEBOUNCE_MS,
  );
  return { ids, setVisible };
}
