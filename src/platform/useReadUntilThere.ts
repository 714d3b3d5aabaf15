import { useEffect, useEffectEvent } from 'react';
import { after } from './clock';
import { isRefusal, nextReadMs } from './retries';

/** The same as `readUntilThere` for readings that no query repeats by itself. */
export function useReadUntilThere(error: Error | null | undefined, readAgain: () => Promise<unknown>) {
  const read = useEffectEvent(() => void readAgain().catch(() => undefined));
  useEffect(() => (error && !isRefusal(error) ? after(nextReadMs(error), () => read()) : undefined), [error]);
}
