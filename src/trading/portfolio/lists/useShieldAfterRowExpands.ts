import { useEffectEvent, useLayoutEffect, useRef } from 'react';
import { shieldAgainstDoubleTap } from '~/design-system';

/**
 * Prevents accidental second taps when other buttons move to the position of the last press. This happens when a row
 * above the selected one collapses, and when the selected row moves up or disappears.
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
