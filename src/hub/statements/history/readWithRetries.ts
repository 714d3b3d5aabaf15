import { wait } from '~/platform/clock';

type RetryOptions = {
  /** Maximum number of retries after the first attempt. */
  retries: number;
  waitMs: number;
  /** Stops retrying when aborted. */
  signal?: AbortSignal;
  onFailedAttempt: (error: unknown, attempt: number, retriesLeft: number) => void;
};

/** Retries until the resource is available. Rejects with the last error if it gives up or is aborted. */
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
