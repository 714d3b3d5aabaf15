import { useEffectEvent, useLayoutEffect, useRef } from 'react';
import { shieldAgainstDoubleTap } from '~/design-system';

/**
 * Other buttons come to where a row was pressed: as it folds above the one that unfolds, and as the unfolded one moves up
 * or goes by itself. A second tap must not press them.
 */
export function useShieldAfterRowExpands(rows: readonly { id: string }[], selectedId: string | undefined) {
  const index = rows.findIndex(({ id }) => id === selectedId);
  const previous = useRef({ selectedId, index });
  const compare = useEffectEvent(() => {
    const { current } = previous;
    const movesUp = current.selectedId === selectedId ? index < current.index : index > current.index;
    if (current.index !== -1 && movesUp) shieldAgainstDoubleTap();
    previous.current = { selectedId, index };
  });
  useLayoutEffect(() => compare(), [selectedId, index]);
}
