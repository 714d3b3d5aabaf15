import { useState } from 'react';
import { useSeenKeys } from '../../data/graphql/useSeenKeys';

type Row = { id: string };

/** Before the list has told what is on the screen. */
const FIRST_ROWS = 6;
const SETTLED_MS = 500;

/** The trades or orders on the screen, whose live figures the GraphQL service is asked for. */
export function useVisibleIds(rows: readonly Row[] = []) {
  const [visible, setVisible] = useState<readonly Row[]>([]);
  const seen = visible.length > 0 && rows.length > 0 ? visible : rows.slice(0, FIRST_ROWS);
  const ids = useSeenKeys(
    seen.map(({ id }) => id),
    SETTLED_MS,
  );
  return { ids, setVisible };
}
