import { type QueryKey, useQueryClient } from '@tanstack/react-query';
import { useEffect, useRef } from 'react';

/**
 * Drops from the query cache what belongs to an account that is no longer the selected one.
 * Called after the query itself, which then reads the new account's entry already.
 */
export function useRemoveFormerAccountQueries(beginningOfKey: QueryKey | undefined) {
  const cache = useQueryClient();
  const key = beginningOfKey && JSON.stringify(beginningOfKey);
  const former = useRef(key);
  useEffect(() => {
    if (former.current && former.current !== key) {
      cache.removeQueries({ queryKey: JSON.parse(former.current) as QueryKey });
    }
    former.current = key;
  }, [cache, key]);
}
