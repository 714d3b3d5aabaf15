import { useEffect, useEffectEvent } from 'react';
import { type ListSource } from './ListSource';

/** Loads every page, for a list whose order or selection can't be told from a part of it. After a failure it waits for the next reading. */
export function useWholeList<Row>({ hasMore, error, loadAll }: ListSource<Row>, isWanted: boolean) {
  const isMissing = isWanted && hasMore && !error;
  const load = useEffectEvent(() => void loadAll());
  useEffect(() => {
    if (isMissing) load();
  }, [isMissing]);
}
