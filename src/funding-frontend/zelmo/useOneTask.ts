import { useRef, useState } from 'react';
import { useClearNotices } from '../core/notices/useClearNotices';

/** Runs one task at a time: while it runs, a second press does nothing. */
export function useOneTask() {
  const isRunning = useRef(false);
  const [isBusy, setIsBusy] = useState(false);
  const clearNotices = useClearNotices();
  const run = async <Result>(task: () => Promise<Result>): Promise<Result | undefined> => {
    if (isRunning.current) return undefined;
    isRunning.current = true;
    setIsBusy(true);
    clearNotices();
    return task().finally(() => {
      isRunning.current = false;
      setIsBusy(false);
    });
  };
  return { isBusy, run };
}
