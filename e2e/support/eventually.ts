/** Long enough for a busy machine, because it only ends tests that hang. */
export const WAIT_TIMEOUT_MS = 60_000;

/** Repeats a check until it no longer throws. */
export async function eventually(check: () => unknown) {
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
