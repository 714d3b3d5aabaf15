import { useEffect, useEffectEvent } from 'react';

/** In place of a block that shows nothing, so that whoever embeds it takes its room away. */
export function ZeroHeightReporter({ report }: { report: (height: number) => void }) {
  const reportZero = useEffectEvent(() => report(0));
  useEffect(() => reportZero(), []);
  return null;
}
