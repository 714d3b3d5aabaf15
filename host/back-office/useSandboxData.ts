import { useState } from 'react';
import { useAsync } from '~/page-kit';

/** An answer of the sandbox, read when the component appears and again on demand. The old one stays until then. */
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
