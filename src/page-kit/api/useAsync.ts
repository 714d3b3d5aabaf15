import { useEffect, useEffectEvent } from 'react';

/**
 * Runs a function on mount and whenever a dependency changes. Only the result of the latest run is reported, and only
 * until the component unmounts. If `onSuccess` throws after an asynchronous run, `onFailure` is called.
 */
export function useAsync<Result>(
  run: () => Promise<Result> | Result,
  onSuccess: (result: Result) => void,
  onFailure: (error: unknown) => void,
  dependencies: readonly unknown[],
) {
  const start = useEffectEvent(run);
  const succeed = useEffectEvent(onSuccess);
  const fail = useEffectEvent(onFailure);
  useEffect(() => {
    let isLatest = true;
    const result = start();
    if (result instanceof Promise)
      result.then((value) => isLatest && succeed(value)).catch((error: unknown) => isLatest && fail(error));
    else succeed(result);
    return () => {
      isLatest = false;
    };
    // oxlint-disable-next-line react-hooks/exhaustive-deps
  }, dependencies);
}
