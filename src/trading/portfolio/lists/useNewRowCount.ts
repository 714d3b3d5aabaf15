import { useState } from 'react';

type Rows = readonly { id: string }[];

/** How many rows have come in at the top since the user scrolled away from it. */
export function useNewRowCount(rows: Rows) {
  const [isAtTop, setIsAtTop] = useState(true);
  const [{ known, count }, setNews] = useState({ known: rows, count: 0 });
  if (known[0]?.id !== rows[0]?.id) {
    setNews({ known: rows, count: isAtTop ? 0 : count + countNewRowsAtTop(known, rows) });
  }
  const onScroll = (offset: number) => {
    setIsAtTop(offset <= 0);
    if (offset <= 0 && count > 0) setNews({ known: rows, count: 0 });
  };
  return { count, onScroll };
}

function countNewRowsAtTop(before: Rows, after: Rows): number {
  const known = new Set(before.map(({ id }) => id));
  const first = after.findIndex(({ id }) => known.has(id));
  return first === -1 ? after.length : first;
}
