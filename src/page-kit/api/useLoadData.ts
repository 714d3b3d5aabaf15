import { useState } from 'react';
import { useAsync } from './useAsync';

type LoadResult<Data> = { run: readonly unknown[]; data?: Data; failed: boolean };

const areDependenciesEqual = (first: readonly unknown[], second: readonly unknown[]) =>
  first.length === second.length && first.every((value, index) => Object.is(value, second[index]));

/**
 * What a step needs from a back end, read when the step appears and whenever a dependency changes. What was read for
 * former dependencies is gone at once. A failure is for the step to show, with `LoadFailed`; an answer of nothing is one
 * too.
 */
export function useLoadData<Data>(load: () => Promise<Data>, dependencies: readonly unknown[]) {
  const [attempt, setAttempt] = useState(0);
  const run = [...dependencies, attempt];
  const [loaded, setLoaded] = useState<LoadResult<Data>>();
  useAsync<LoadResult<Data>>(
    async () => {
      try {
        const data = await load();
        return { run, data, failed: data === undefined };
      } catch {
        return { run, failed: true };
      }
    },
    setLoaded,
    () => undefined,
    run,
  );
  const { data, failed } =
    loaded && areDependenciesEqual(loaded.run, run) ? loaded : { data: undefined, failed: false };
  return {
    data,
    failed,
    // Whoever calls it may have got it before another one did.
    retry: () => setAttempt((count) => count + 1),
  };
}
