import { useEffect, useEffectEvent, useState } from 'react';
import { useLatest } from '../../screen-kit/useLatest';

/**
 * Returns an `onEndReached` handler that loads the next page. If loading is blocked when the user reaches the end, the
 * page is loaded later, because the list calls the handler only once.
 */
export function useLoadMoreOnEndReached(lastRow: string | undefined, isBlocked: boolean, loadMore: () => void) {
  const [reachedRow, setReachedRow] = useState<string>();
  const shouldLoad = lastRow !== undefined && reachedRow === lastRow && !isBlocked;
  const load = useEffectEvent(loadMore);
  useEffect(() => {
    if (shouldLoad) load();
  }, [shouldLoad]);
  // The list may still call a stale handler from when it had fewer rows.
  const latestRow = useLatest(lastRow);
  return () => setReachedRow(latestRow.current);
}
