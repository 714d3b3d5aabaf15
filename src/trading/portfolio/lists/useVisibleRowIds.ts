import { useState } from 'react';
import { useDebouncedKeys } from '../../data/graphql/useDebouncedKeys';

type Row = { id: string; instrument: object | null };

/** Number of rows that count as visible until the list reports its visible rows. */
const INITIAL_VISIBLE_ROWS = 6;
const VISIBLE_ROWS_DEBOUNCE_MS = 500;

/**
 * Excludes rows whose instrument is no longer listed, because their values don't change. Live updates contain only some
 * of an instrument's fields. If the service sent them for such a row, the row would be incomplete and the list would
 * reload endlessly.
 */
const hasInstrument = ({ instrument }: Row) => instrument !== null;

/** Returns the IDs of the visible trades or orders. The GraphQL service only sends live values for these. */
export function useVisibleRowIds(rows: readonly Row[] = []) {
  const [visible, setVisible] = useState<readonly Row[]>([]);
  const visibleRows = visible.length > 0 && rows.length > 0 ? visible : rows.slice(0, INITIAL_VISIBLE_ROWS);
  const ids = useDebouncedKeys(
    visibleRows.filter(hasInstrument).map(({ id }) => id),
    VISIBLE_ROWS_DEBOUNCE_MS,
  );
  return { ids, setVisible };
}
