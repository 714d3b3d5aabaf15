import { useState } from 'react';
import { useAuth } from '~/app-shell/auth';
import { RETRY_INTERVAL_MS, useAsync } from '~/page-kit';
import { useRefetchUntilLoaded } from '~/platform/useRefetchUntilLoaded';

type LoadResult<Data> = { data?: Data; error?: unknown };

/** Whether shared data failed to load, and a function to retry. */
export type LoadState = { hasFailed: boolean; reload: () => void };

/**
 * Loads shared data once the user is signed in, and retries after errors. `reload` keeps the current data until the new
 * response arrives, and is a no-op while a request is in flight.
 */
export function useLoadWhenSignedIn<Data>(load: () => Promise<Data>, onFailure: (error: unknown) => void) {
  const { isAuthenticated } = useAuth();
  const [isPending, setIsPending] = useState(true);
  const [{ data, error: failure }, setLoaded] = useState<LoadResult<Data>>({});
  const hasFailed = data === undefined && failure !== undefined;
  useRefetchUntilLoaded(failure, () => setIsPending(true), RETRY_INTERVAL_MS);
  const shouldLoad = isAuthenticated && isPending;
  useAsync<{ data: Data } | undefined>(
    async () => (shouldLoad ? { data: await load() } : undefined),
    (result) => {
      if (!result) return;
      setLoaded(result);
      setIsPending(false);
    },
    (error) => {
      setLoaded({ data, error });
      setIsPending(false);
      onFailure(error);
    },
    [shouldLoad],
  );
  const reload = () => {
    if (hasFailed) setLoaded({});
    setIsPending(true);
  };
  return { data, hasFailed, reload };
}
