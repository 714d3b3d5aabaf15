import { useState } from 'react';
import { useReadUntilThere } from '~/platform/useReadUntilThere';
import { useAsync } from './useAsync';

/** How soon what stands around a page is read again after a failure. */
export const READ_AGAIN_MS = 10_000;

/** `useAsync` for what stands around a page, without a "Try again": what failed is read again until it is there. */
export function useAsyncUntilThere<Result>(
  run: () => Promise<Result>,
  onSuccess: (result: Result) => void,
  onFailure: (error: unknown) => void,
  dependencies: readonly unknown[],
) {
  const [attempt, setAttempt] = useState(0);
  const [failure, setFailure] = useState<unknown>();
  useReadUntilThere(failure, () => setAttempt((count) => count + 1), READ_AGAIN_MS);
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
