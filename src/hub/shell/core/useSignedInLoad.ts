import { useState } from 'react';
import { useAuth } from '~/app-shell/auth';
import { useAsync, useReadAgain } from '~/page-kit';

type Loaded<Data> = { data?: Data; hasFailed: boolean };

/** How a load that every screen shares has ended, and a way to ask again. */
export type SharedLoad = { hasFailed: boolean; reload: () => void };

/**
 * Reads what all screens need, once the customer is signed in, and after a failure again until it is there. `reload`
 * keeps what is known until the new answer is there, and does nothing while one is on its way.
 */
export function useSignedInLoad<Data>(load: () => Promise<Data>, onFailure: (error: unknown) => void) {
  const { isAuthenticated } = useAuth();
  const [isPending, setIsPending] = useState(true);
  const [{ data, hasFailed }, setLoaded] = useState<Loaded<Data>>({ hasFailed: false });
  const readAgain = useReadAgain();
  const isDue = isAuthenticated && isPending;
  useAsync<{ data: Data } | undefined>(
    async () => (isDue ? { data: await load() } : undefined),
    (answer) => {
      if (!answer) return;
      setLoaded({ ...answer, hasFailed: false });
      setIsPending(false);
    },
    (error) => {
      setLoaded({ data, hasFailed: data === undefined });
      setIsPending(false);
      onFailure(error);
      readAgain(error, () => setIsPending(true));
    },
    [isDue],
  );
  const reload = () => {
    if (hasFailed) setLoaded({ hasFailed: false });
    setIsPending(true);
  };
  return { data, hasFailed, reload };
}
