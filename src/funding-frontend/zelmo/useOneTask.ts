import { useRef, useState } from 'react';
import { useErrorHandling } from '../core/errors/useErrorHandling';

/** Runs one task at a time: while it runs, a second press does nothing. */
export function useOneTask() {
  const isRunning = useRef(false);
  const [isBusy, setIsBusy] = useState(false);
  const { removeErrorMessages } = useErrorHandling();
  const run = async <Result>(task: () => Promise<Result>): Promise<Result | undefined> => {
    if (isRunning.current) return undefined;
    isRunning.current = true;
    setIsBusy(true);
    removeErrorMessages();
    return task().finally(() => {
      isRunning.current = false;
      setIsBusy(false);
    });
  };
  return { isBusy, run };
}
