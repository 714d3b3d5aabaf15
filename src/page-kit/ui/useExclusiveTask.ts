import { useRef, useState } from 'react';

/** Runs one task at a time: while it runs, a second press does nothing and gives nothing. */
export function useExclusiveTask(onStart?: () => void) {
  // What is drawn comes too late for a second press.
  const isRunning = useRef(false);
  const [isBusy, setIsBusy] = useState(false);
  const run = async <Result>(task: () => Promise<Result>): Promise<Result | undefined> => {
    if (isRunning.current) return undefined;
    isRunning.current = true;
    setIsBusy(true);
    onStart?.();
    return task().finally(() => {
      isRunning.current = false;
      setIsBusy(false);
    });
  };
  return { isBusy, run };
}
