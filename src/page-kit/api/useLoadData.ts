import { useState } from 'react';
import { useAsync } from './useAsync';

type LoadResult<Data> = { run: readonly unknown[]; data?: Data; failed: boolean };

const areDependenciesEqual = (first: readonly unknown[], second: readonly unknown[]) =>
  first.length === second.length && first.every((value, index) => Object.is(value, second[index]));

/**
 * Loads the data for a step on mount and whenever a dependency changes. Data for previous dependencies is removed
 * immediately. If loading fails, the step has to show `LoadFailed`. An undefined result also counts as a failure.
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
    // Uses an updater function, because the caller may have kept `retry` from an earlier render.
    retry: () => setAttempt((count) => count + 1),
  };
}
