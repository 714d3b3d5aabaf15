import { SilenceError } from './http';
import { spread } from './spread';

/** How often a read is repeated before it counts as failed. */
const RETRIES = 3;
const FIRST_WAIT_MS = 1000;
/** A lost connection is worth a quicker try: figures stand still meanwhile. */
const FIRST_RECONNECT_MS = 300;
const LONGEST_RECONNECT_MS = 3000;
/** Nobody is kept before a spinner for much longer than this: the read fails, and the screen says so. */
const LONGEST_WAIT_MS = 30_000;

/** These pass with time or with a fresh token. */
const passingRefusals = new Set([401, 408, 429]);

/** A true refusal stays one however often one asks. All else is the server's trouble, or the way's. */
export function isRefusal(error: unknown) {
  const { status = 0 } = (error ?? {}) as { status?: number };
  return status >= 400 && status < 500 && !passingRefusals.has(status);
}

/** How long a busy server has asked to be left alone; 0 when it hasn't. */
export const askedWait = (error: unknown) => ((error ?? {}) as { retryAfterMs?: number }).retryAfterMs ?? 0;

/**
 * Whether another try comes soon enough for whoever looks at a spinner: a call that has waited for nothing is repeated
 * once, and a busy server isn't waited for any longer than that. `failures` are those before this one.
 */
export const isSoonRepeated = (failures: number, error: unknown, most: number) =>
  failures < (error instanceof SilenceError ? Math.min(1, most) : most) &&
  askedWait(error) * (failures + 1) <= LONGEST_WAIT_MS;

/** Whether a read is repeated. */
export const mayRepeat = (failures: number, error: unknown, most = RETRIES) =>
  !isRefusal(error) && isSoonRepeated(failures, error, most);

/** The `retry` of a query that is repeated less often than others. */
export const repeatedUpTo = (most: number) => (failures: number, error: Error) => mayRepeat(failures, error, most);

/** Not before a busy server wants it, but nobody waits for much longer than half a minute. */
const waitAtLeast = (ms: number, askedMs: number, occasion?: object) =>
  spread(Math.min(Math.max(ms, askedMs), LONGEST_WAIT_MS), occasion);

/** How long to wait before a lost connection is opened again: ever longer. `failures` are those before this one. */
export const reconnectDelay = (failures: number, askedMs = 0) =>
  waitAtLeast(Math.min(FIRST_RECONNECT_MS * 2 ** failures, LONGEST_RECONNECT_MS), askedMs);

/** When to ask again for what a screen can't do without, once a read has failed for good. */
export const nextReadMs = (error: unknown, pauseMs = 5000) =>
  waitAtLeast(pauseMs, askedWait(error), error instanceof Error ? error : undefined);

/** How long to wait before a read is repeated: ever longer. */
export const retryDelay = (failures: number, error: unknown) => nextReadMs(error, FIRST_WAIT_MS * 2 ** failures);
