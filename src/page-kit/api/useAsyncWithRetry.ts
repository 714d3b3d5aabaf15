import { useState } from 'react';
import { useRefetchUntilLoaded } from '~/platform/useRefetchUntilLoaded';
import { useAsync } from './useAsync';

/** How soon what stands around a page is read again after a failure. */
export const RETRY_INTERVAL_MS = 10_000;

/** `useAsync` for what stands around a page, without a "Try again": what failed is read again until it is there. */
export function useAsyncWithRetry<Result>(
  run: () => Promise<Result>,
  onSuccess: (result: Result) => void,
  onFailure: (error: unknown) => void,
  dependencies: readonly unknown[],
) {
  const [attempt, setAttempt] = useState(0);
  const [failure, setFailure] = useState<unknown>();
  useRefetchUntilLoaded(failure, () => setAttempt((count) => count + 1), RETRY_INTERVAL_MS);
  useAsync(
    run,
    (result) => {
      setFailure(undefined);
      onSuccess(result);
    },
    (error) => {
      setFailure(error);
      onFailure(error);
    },
    [...dependencies, attempt],
  );
}
