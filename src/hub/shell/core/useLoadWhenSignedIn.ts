import { useState } from 'react';
import { useAuth } from '~/app-shell/auth';
import { RETRY_INTERVAL_MS, useAsync } from '~/page-kit';
import { useRefetchUntilLoaded } from '~/platform/useRefetchUntilLoaded';

type LoadResult<Data> = { data?: Data; error?: unknown };

/** How a load that every screen shares has ended, and a way to ask again. */
export type LoadState = { hasFailed: boolean; reload: () => void };

/**
 * Reads what all screens need, once the customer is signed in, and after a failure again until it is there. `reload`
 * keeps what is known until the new answer is there, and does nothing while one is on its way.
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
