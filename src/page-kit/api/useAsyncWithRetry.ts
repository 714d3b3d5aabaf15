import { useState } from 'react';
import { useRefetchUntilLoaded } from '~/platform/useRefetchUntilLoaded';
import { useAsync } from './useAsync';

/** Delay in milliseconds before data without a "Try again" button is loaded again. */
export const RETRY_INTERVAL_MS = 10_000;

/**
 * `useAsync` for data without a "Try again" button. After a failure, it is loaded again until that succeeds or fails
 * permanently.
 */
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
