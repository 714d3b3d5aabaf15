import { useEffectEvent, useLayoutEffect, useRef } from 'react';
import { shieldAgainstDoubleTap } from '~/design-system';

/**
 * Other buttons come to where a row was pressed: as it folds above the one that unfolds, and as the unfolded one moves up
 * or goes by itself. A second tap must not press them.
 */
export function useShieldAfterRowExpands(rows: readonly { id: string }[], selectedId: string | undefined) {
  const place = rows.findIndex(({ id }) => id === selectedId);
  const former = useRef({ selectedId, place });
  const compare = useEffectEvent(() => {
    const { current } = former;
    const comesUp = current.selectedId === selectedId ? place < current.place : place > current.place;
    if (current.place !== -1 && comesUp) shieldAgainstDoubleTap();
    former.current = { selectedId, place };
  });
  useLayoutEffect(() => compare(), [selectedId, place]);
}
