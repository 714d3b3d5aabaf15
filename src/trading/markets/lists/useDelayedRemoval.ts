import { useEffect, useState } from 'react';
import { runAfter } from '~/platform/clock';

/** The ids as they are, but where some have only gone, the former list stays for a moment: their rows fade out. */
export function useDelayedRemoval(ids: readonly string[], ms: number): readonly string[] {
  const [shownIds, setShownIds] = useState(ids);
  const isShrinking = ids.length < shownIds.length && ids.every((id) => shownIds.includes(id));
  if (!isShrinking && ids !== shownIds) setShownIds(ids);
  useEffect(() => (isShrinking ? runAfter(ms, () => setShownIds(ids)) : undefined), [isShrinking, ids, ms]);
  return isShrinking ? shownIds : ids;
}
