import { useEffect, useState } from 'react';
import { runAfter } from '~/platform/clock';

/** The ids as they are, but where some have only gone, the former list stays for a moment: their rows fade out. */
export function useDelayedRemoval(ids: readonly string[], ms: number): readonly string[] {
  const [shown, setShown] = useState(ids);
  const isShrinking = ids.length < shown.length && ids.every((id) => shown.includes(id));
  if (!isShrinking && ids !== shown) setShown(ids);
  useEffect(() => (isShrinking ? runAfter(ms, () => setShown(ids)) : undefined), [isShrinking, ids, ms]);
  return isShrinking ? shown : ids;
}
