/*
 * Counts rows that arrive above the earlier ones while the list is scrolled down, and starts again
 * from 0 at the top.
 */
import { useState } from 'react';

type Rows = readonly { id: string }[];

/** Returns the number of rows that were added at the top since the user scrolled down. */
export function useNewRowCount(rows: Rows) {
  const [isAtTop, setIsAtTop] = useState(true);
  const [{ previousRows, count }, setNewRows] = useState({ previousRows: rows, count: 0 });
  // Storing the new rows during rendering makes this condition false on the next pass, which
  // prevents an endless loop.
  if (previousRows[0]?.id !== rows[0]?.id) {
    setNewRows({ previousRows: rows, count: isAtTop ? 0 : count + countNewRowsAtTop(previousRows, rows) });
  }
  const onScroll = (offset: number) => {
    setIsAtTop(offset <= 0);
    if (offset <= 0 && count > 0) setNewRows({ previousRows: rows, count: 0 });
  };
  return { count, onScroll };
}

function countNewRowsAtTop(before: Rows, after: Rows): number {
  const previousRows = new Set(before.map(({ id }) => id));
  // From [a, b] to [x, a, b] this gives 1.
  const first = after.findIndex(({ id }) => previousRows.has(id));
  return first === -1 ? after.length : first;
}
