import { useEffectEvent, useLayoutEffect, useRef } from 'react';
import { useShield } from '~/design-system';

/** As a row unfolds, one above it folds: its buttons come up to where it was pressed, and a second tap would press them. */
export function useShieldAfterFolding(rows: readonly { id: string }[], selectedId: string | undefined) {
  const shield = useShield();
  const former = useRef(-1);
  const compare = useEffectEvent(() => {
    const place = rows.findIndex(({ id }) => id === selectedId);
    if (former.current !== -1 && former.current < place) shield();
    former.current = place;
  });
  useLayoutEffect(() => compare(), [selectedId]);
}
