import { wait } from '~/platform/clock';

type RetryOptions = {
  /** Number of attempts after the first one. */
  retries: number;
  waitMs: number;
  /** If aborted, no further attempt is started. */
  signal?: AbortSignal;
  onFailedAttempt: (error: unknown, attempt: number, retriesLeft: number) => void;
};

/** Reads something that may not be ready yet, and retries after failures. Rejects with the last error. */
export async function readWithRetries<Result>(
  read: () => Promise<Result>,
  { retries, waitMs, signal, onFailedAttempt }: RetryOptions,
): Promise<Result> {
  for (let attempt = 1; ; attempt++) {
    try {
      return await read();
    } catch (error) {
      onFailedAttempt(error, attempt, retries + 1 - attempt);
      if (attempt <= retries) await wait(waitMs);
      if (attempt > retries || signal?.aborted) throw error;
    }
  }
}
