import { useState } from 'react';
import { useAsync } from '~/page-kit';

/** An answer of the sandbox, read when the component appears and again on demand. The old one stays until then. */
export function useSandboxData<Answer>(ask: () => Promise<Answer>) {
  const [attempt, setAttempt] = useState(0);
  const [answer, setAnswer] = useState<Answer>();
  const [failed, setFailed] = useState(false);
  useAsync(
    ask,
    (read) => {
      setAnswer(read);
      setFailed(false);
    },
    () => setFailed(true),
    [attempt],
  );
  const refresh = () => {
    setFailed(false);
    setAttempt((last) => last + 1);
  };
  return { answer, failed, refresh };
}
