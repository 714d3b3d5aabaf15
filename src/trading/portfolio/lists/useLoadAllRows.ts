import { useEffect, useEffectEvent } from 'react';
import { type ListSource } from './ListSource';

/** Loads every page, for a list whose order or selection can't be told from a part of it. After a failure it waits for the next
 * reading; it ends when the list is left. */
export function useLoadAllRows<Row>({ hasMore, error, loadAll }: ListSource<Row>, isEnabled: boolean) {
  const shouldLoad = isEnabled && hasMore && !error;
  const load = useEffectEvent((signal: AbortSignal) => void loadAll(signal));
  useEffect(() => {
    if (!shouldLoad) return undefined;
    const abortController = new AbortController();
    load(abortController.signal);
    return () => abortController.abort();
  }, [shouldLoad]);
}
