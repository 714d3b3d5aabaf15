import { useEffect, useRef } from 'react';
import { after, type Cancel } from '~/platform/clock';
import { isRefusal, nextReadMs } from '~/platform/retries';

const PAUSE_MS = 10_000;

/** Gives a function that is told of a failure, and reads again after a while, unless it was a refusal. */
export function useReadAgain() {
  const cancel = useRef<Cancel>(undefined);
  useEffect(() => () => cancel.current?.(), []);
  return (error: unknown, read: () => void) => {
    cancel.current?.();
    if (!isRefusal(error)) cancel.current = after(nextReadMs(error, PAUSE_MS), read);
  };
}
