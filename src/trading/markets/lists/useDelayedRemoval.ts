import { useEffect, useState } from 'react';
import { runAfter } from '~/platform/clock';

/**
 * Returns `ids`, but delays removals by `ms` milliseconds so that the rows can fade out. If IDs were also added, the
 * change takes effect immediately.
 */
export function useDelayedRemoval(ids: readonly string[], ms: number): readonly string[] {
  const [shownIds, setShownIds] = useState(ids);
  const isShrinking = ids.length < shownIds.length && ids.every((id) => shownIds.includes(id));
  if (!isShrinking && ids !== shownIds) setShownIds(ids);
  useEffect(() => (isShrinking ? runAfter(ms, () => setShownIds(ids)) : undefined), [isShrinking, ids, ms]);
  return isShrinking ? shownIds : ids;
}
