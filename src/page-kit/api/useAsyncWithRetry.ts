import { useState } from 'react';
import { useRefetchUntilLoaded } from '~/platform/useRefetchUntilLoaded';
import { useAsync } from './useAsync';

/** Delay before data is automatically reloaded after a failure, in milliseconds. */
export const RETRY_INTERVAL_MS = 10_000;

/**
 * Like `useAsync`, but reloads the data automatically after a failure, until that succeeds or fails permanently. Meant
 * for data without a "Try again" button.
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
