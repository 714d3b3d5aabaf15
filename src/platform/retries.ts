import { RequestTimeoutError } from './http';
import { addJitter } from './addJitter';

/** How often a read is repeated before it counts as failed. */
const MAX_RETRIES = 3;
const MIN_RETRY_DELAY_MS = 1000;
/** A lost connection is worth a quicker try: figures stand still meanwhile. */
const MIN_RECONNECT_DELAY_MS = 300;
const MAX_RECONNECT_DELAY_MS = 3000;
/** Nobody is kept before a spinner for much longer than this: the read fails, and the screen says so. */
const MAX_DELAY_MS = 30_000;

/** These pass with time or with a fresh token. */
const temporaryErrorStatuses = new Set([401, 408, 429]);

/** A true refusal stays one however often one asks. All else is the server's trouble, or the way's. */
export function isPermanentError(error: unknown) {
  const { status = 0 } = (error ?? {}) as { status?: number };
  return status >= 400 && status < 500 && !temporaryErrorStatuses.has(status);
}

/** How long a busy server has asked to be left alone; 0 when it hasn't. */
export const getRetryAfter = (error: unknown) => ((error ?? {}) as { retryAfterMs?: number }).retryAfterMs ?? 0;

/**
 * Whether another try comes soon enough for whoever looks at a spinner: a call that has waited for nothing is repeated
 * once, and a busy server isn't waited for any longer than that. `failures` are those before this one.
 */
export const canRetrySoon = (failures: number, error: unknown, maxRetries: number) =>
  failures < (error instanceof RequestTimeoutError ? Math.min(1, maxRetries) : maxRetries) &&
  getRetryAfter(error) * (failures + 1) <= MAX_DELAY_MS;

/** Whether a read is repeated. */
export const shouldRetry = (failures: number, error: unknown, maxRetries = MAX_RETRIES) =>
  !isPermanentError(error) && canRetrySoon(failures, error, maxRetries);

/** The `retry` of a query that is repeated less often than others. */
export const retryUpTo = (maxRetries: number) => (failures: number, error: Error) =>
  shouldRetry(failures, error, maxRetries);

/** Not before a busy server wants it, but nobody waits for much longer than half a minute. */
const limitDelay = (ms: number, requestedMs: number, jitterKey?: object) =>
  addJitter(Math.min(Math.max(ms, requestedMs), MAX_DELAY_MS), jitterKey);

/** How long to wait before a lost connection is opened again: ever longer. `failures` are those before this one. */
export const getReconnectDelay = (failures: number, requestedMs = 0) =>
  limitDelay(Math.min(MIN_RECONNECT_DELAY_MS * 2 ** failures, MAX_RECONNECT_DELAY_MS), requestedMs);

/** When to ask again for what a screen can't do without, once a read has failed for good. */
export const getRefetchDelay = (error: unknown, delayMs = 5000) =>
  limitDelay(delayMs, getRetryAfter(error), error instanceof Error ? error : undefined);

/** How long to wait before a read is repeated: ever longer. */
export const getRetryDelay = (failures: number, error: unknown) =>
  getRefetchDelay(error, MIN_RETRY_DELAY_MS * 2 ** failures);
