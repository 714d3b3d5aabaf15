/**
 * Maximum time that tests wait for a condition, in milliseconds. Long enough for a busy machine, so only tests that
 * hang reach it.
 */
export const WAIT_TIMEOUT_MS = 60_000;

/** Retries a check until it no longer throws. After the timeout, rethrows its last error. */
export async function retryUntilSuccess(check: () => unknown) {
  const end = performance.now() + WAIT_TIMEOUT_MS;
  for (;;) {
    try {
      return await check();
    } catch (error) {
      if (performance.now() > end) throw error;
      await new Promise((resolve) => setTimeout(resolve, 50));
    }
  }
}
