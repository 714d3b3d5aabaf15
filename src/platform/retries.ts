import { HttpError, retryAfterMs } from './http';

/** How often a read is repeated before it counts as failed. */
export const RETRIES = 3;
const FIRST_WAIT_MS = 1000;
/** Nobody is kept before a spinner for longer than this: the read fails, and the screen says so. */
const LONGEST_WAIT_MS = 30_000;

/** These pass with time or with a fresh token. */
const passingRefusals = new Set([401, 408, 429]);

/** A true refusal stays one however often one asks. All else is the server's trouble, or the way's. */
export function isRefusal(error: unknown) {
  const { status = 0 } = (error ?? {}) as { status?: number };
  return status >= 400 && status < 500 && !passingRefusals.has(status);
}

export const mayPass = (error: unknown) => !asksTooMuch(error) && !isRefusal(error);

/** How long a busy server has asked to be left alone; 0 when it hasn't. */
export const askedWait = (error: unknown) => (error instanceof HttpError && retryAfterMs(error.response?.headers)) || 0;

export const asksTooMuch = (error: unknown) => askedWait(error) > LONGEST_WAIT_MS;

/** How long to wait before a read is repeated: ever longer, and at least as long as the server asks. */
export const retryDelay = (failures: number, error: unknown) =>
  Math.max(FIRST_WAIT_MS * 2 ** failures, askedWait(error));

/**
 * When to ask again for what a screen can't do without, once a read has failed for good: not before the server wants it,
 * but nobody waits for longer than half a minute.
 */
export const nextReadMs = (error: unknown, pauseMs: number) =>
  Math.min(Math.max(pauseMs, askedWait(error)), LONGEST_WAIT_MS);
