import { useEffect, useEffectEvent, useState } from 'react';
import { useLatest } from '../../screen-kit/useLatest';

/**
 * Gives what a list calls near its end. The next page is loaded then, or as soon as nothing stands in its way any more:
 * the list tells of its end only once.
 */
export function useLoadMoreOnEndReached(lastRow: string | undefined, isBlocked: boolean, loadMore: () => void) {
  const [reachedRow, setReachedRow] = useState<string>();
  const shouldLoad = lastRow !== undefined && reachedRow === lastRow && !isBlocked;
  const load = useEffectEvent(loadMore);
  useEffect(() => {
    if (shouldLoad) load();
  }, [shouldLoad]);
  // The list may still hold what it was given for fewer rows.
  const latestRow = useLatest(lastRow);
  return () => setReachedRow(latestRow.current);
}
