import { type QueryKey, useQueryClient } from '@tanstack/react-query';
import { useEffect, useRef } from 'react';

/**
 * Drops from the query cache what belongs to an account that is no longer the selected one.
 * Called after the query itself, which then reads the new account's entry already.
 */
export function useRemoveFormerAccountQueries(keyPrefix: QueryKey | undefined) {
  const cache = useQueryClient();
  const key = keyPrefix && JSON.stringify(keyPrefix);
  const previousKey = useRef(key);
  useEffect(() => {
    if (previousKey.current && previousKey.current !== key) {
      cache.removeQueries({ queryKey: JSON.parse(previousKey.current) as QueryKey });
    }
    previousKey.current = key;
  }, [cache, key]);
}
