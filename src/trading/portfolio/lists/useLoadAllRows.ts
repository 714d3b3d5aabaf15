import { useEffect, useEffectEvent } from 'react';
import { type ListSource } from './ListSource';

/**
 * Loads all pages of a list, for example to sort or filter it. After an error, it continues when the list has been
 * reloaded. It stops when the component is unmounted.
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
