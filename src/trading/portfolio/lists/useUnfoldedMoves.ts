import { useState } from 'react';

/** Counts how often the unfolded row has moved up or gone by itself: the next one's buttons come to where its own were. */
export function useUnfoldedMoves(rows: readonly { id: string }[], selectedId: string | undefined): number {
  const place = selectedId ? rows.findIndex(({ id }) => id === selectedId) : -1;
  const [known, setKnown] = useState({ selectedId, place, moves: 0 });
  if (known.selectedId !== selectedId || known.place !== place) {
    const hasMoved = known.selectedId === selectedId && place < known.place;
    setKnown({ selectedId, place, moves: known.moves + (hasMoved ? 1 : 0) });
  }
  return known.moves;
}
