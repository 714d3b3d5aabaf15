import { wait } from '~/platform/clock';

type RetryOptions = {
  /** After the first attempt. */
  retries: number;
  waitMs: number;
  /** When it is given, no further attempt begins. */
  signal?: AbortSignal;
  onFailedAttempt: (error: unknown, attempt: number, retriesLeft: number) => void;
};

/** Reads something that isn't ready yet. The last failure is the caller's. */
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
