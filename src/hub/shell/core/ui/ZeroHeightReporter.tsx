import { useEffect, useEffectEvent } from 'react';

/** Placeholder for a hidden component. Reports a height of 0, so that the parent doesn't reserve space for it. */
export function ZeroHeightReporter({ report }: { report: (height: number) => void }) {
  const reportZero = useEffectEvent(() => report(0));
  useEffect(() => reportZero(), []);
  return null;
}
