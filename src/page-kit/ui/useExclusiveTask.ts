import { useRef, useState } from 'react';

/** Runs one task at a time. While a task is running, further calls of `run` do nothing and return undefined. */
export function useExclusiveTask(onStart?: () => void) {
  // A ref, because a second press can happen before the next render.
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
