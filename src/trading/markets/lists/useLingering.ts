import { useEffect, useState } from 'react';
import { after } from '~/platform/clock';

/** The ids as they are, but where some have only gone, the former list stays for a moment: their rows fade out. */
export function useLingering(ids: readonly string[], ms: number): readonly string[] {
  const [shown, setShown] = useState(ids);
  const isShrinking = ids.length < shown.length && ids.every((id) => shown.includes(id));
  if (!isShrinking && ids !== shown) setShown(ids);
  useEffect(() => (isShrinking ? after(ms, () => setShown(ids)) : undefined), [isShrinking, ids, ms]);
  return isShrinking ? shown : ids;
}
