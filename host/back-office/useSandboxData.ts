import { useState } from 'react';
import { useAsync } from '~/page-kit';

/**
 * Fetches data from the sandbox on mount and when `refresh` is called. Keeps the old data until the new data arrives.
 */
export function useSandboxData<Data>(fetchData: () => Promise<Data>) {
  const [attempt, setAttempt] = useState(0);
  const [data, setData] = useState<Data>();
  const [failed, setFailed] = useState(false);
  useAsync(
    fetchData,
    (result) => {
      setData(result);
      setFailed(false);
    },
    () => setFailed(true),
    [attempt],
  );
  const refresh = () => {
    setFailed(false);
    setAttempt((count) => count + 1);
  };
  return { data, failed, refresh };
}
