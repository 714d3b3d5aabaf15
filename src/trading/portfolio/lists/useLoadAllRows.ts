import { useEffect, useEffectEvent } from 'react';
import { type ListSource } from './ListSource';

/**
 * Loads all pages of a list, for example to sort or filter it. After an error, continues once the list has been
 * reloaded. Stops when the component unmounts.
 */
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
