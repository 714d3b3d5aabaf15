import { useEffect, useEffectEvent } from 'react';

/** In place of a block that shows nothing, so that whoever embeds it takes its room away. */
export function ZeroHeightReporter({ report }: { report: (height: number) => void }) {
  const reportNone = useEffectEvent(() => report(0));
  useEffect(() => reportNone(), []);
  return null;
}
