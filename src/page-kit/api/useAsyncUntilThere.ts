import { useState } from 'react';
import { useAsync } from './useAsync';
import { useReadAgain } from './useReadAgain';

/** `useAsync` for what stands around a page, without a "Try again": what failed is read again until it is there. */
export function useAsyncUntilThere<Result>(
  run: () => Promise<Result>,
  onSuccess: (result: Result) => void,
  onFailure: (error: unknown) => void,
  dependencies: readonly unknown[],
) {
  const [attempt, setAttempt] = useState(0);
  const readAgain = useReadAgain();
  useAsync(
    run,
    onSuccess,
    (error) => {
      onFailure(error);
      readAgain(error, () => setAttempt((count) => count + 1));
    },
    [...dependencies, attempt],
  );
}
