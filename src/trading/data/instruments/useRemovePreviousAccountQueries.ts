import { type QueryKey, useQueryClient } from '@tanstack/react-query';
import { useEffect, useRef } from 'react';

/**
 * Removes the previous account's queries from the cache when the user switches accounts. Call this hook after the one
 * that runs the query, so that the query already uses the new account's key.
 */
export function useRemovePreviousAccountQueries(keyPrefix: QueryKey | undefined) {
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
