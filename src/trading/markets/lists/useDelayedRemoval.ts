import { useEffect, useState } from 'react';
import { runAfter } from '~/platform/clock';

/**
 * Returns the given ids. If some were removed and none added, returns the previous ids for another `ms` milliseconds,
 * so that the removed rows can fade out.
 */
export function useDelayedRemoval(ids: readonly string[], ms: number): readonly string[] {
  const [shownIds, setShownIds] = useState(ids);
  const isShrinking = ids.length < shownIds.length && ids.every((id) => shownIds.includes(id));
  if (!isShrinking && ids !== shownIds) setShownIds(ids);
  useEffect(() => (isShrinking ? runAfter(ms, () => setShownIds(ids)) : undefined), [isShrinking, ids, ms]);
  return isShrinking ? shownIds : ids;
}
