import { useState } from 'react';
import { useSeenKeys } from '../../data/graphql/useSeenKeys';

type Row = { id: string; instrument: object | null };

/** Before the list has told what is on the screen. */
const FIRST_ROWS = 6;
const SETTLED_MS = 500;

/** What isn't listed any more doesn't move, and an update with half of it would have the list read again, for ever. */
const isListed = ({ instrument }: Row) => instrument !== null;

/** The trades or orders on the screen, whose live figures the GraphQL service is asked for. */
export function useVisibleIds(rows: readonly Row[] = []) {
  const [visible, setVisible] = useState<readonly Row[]>([]);
  const seen = visible.length > 0 && rows.length > 0 ? visible : rows.slice(0, FIRST_ROWS);
  const ids = useSeenKeys(
    seen.filter(isListed).map(({ id }) => id),
    SETTLED_MS,
  );
  return { ids, setVisible };
}
