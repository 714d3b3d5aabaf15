import { useEffect, useEffectEvent, useState } from 'react';
import { useLatest } from '../../screen-kit/useLatest';

/**
 * Gives what a list calls near its end. The next page is loaded then, or as soon as nothing stands in its way any more:
 * the list tells of its end only once.
 */
export function useLoadMoreOnEndReached(lastRow: string | undefined, isHindered: boolean, loadMore: () => void) {
  const [reached, setReached] = useState<string>();
  const isDue = lastRow !== undefined && reached === lastRow && !isHindered;
  const load = useEffectEvent(loadMore);
  useEffect(() => {
    if (isDue) load();
  }, [isDue]);
  // The list may still hold what it was given for fewer rows.
  const latest = useLatest(lastRow);
  return () => setReached(latest.current);
}
