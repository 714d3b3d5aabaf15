import { useEffect, useEffectEvent, useState } from 'react';
import { type ListSource } from './ListSource';

/**
 * Gives what the list calls near its end. The next page is loaded then, or as soon as another reading is over:
 * the list tells of its end only once.
 */
export function useNextPage({ rows, hasMore, loading, error, loadMore }: ListSource<{ id: string }>) {
  const last = rows?.at(-1)?.id;
  const [reached, setReached] = useState<string>();
  const isDue = hasMore && !loading && !error && reached === last;
  const load = useEffectEvent(loadMore);
  useEffect(() => {
    if (isDue) load();
  }, [isDue]);
  return () => setReached(last);
}
