import { RequestTimeoutError } from './http';
import { addJitter } from './addJitter';

/** Number of retries before a read counts as failed. */
const MAX_RETRIES = 3;
const MIN_RETRY_DELAY_MS = 1000;
/** Shorter than other retry delays, because prices aren't updated while the connection is lost. */
const MIN_RECONNECT_DELAY_MS = 300;
const MAX_RECONNECT_DELAY_MS = 3000;
/**
 * Maximum delay in milliseconds. If a server requests a longer delay, the read fails and the screen shows an error
 * instead of a spinner.
 */
const MAX_DELAY_MS = 30_000;

/** Statuses of errors that may disappear after a while or with a new token. */
const temporaryErrorStatuses = new Set([401, 408, 429]);

/**
 * Whether a retry would fail as well. Returns false for server and connection errors, because they may be temporary.
 */
export function isPermanentError(error: unknown) {
  const { status = 0 } = (error ?? {}) as { status?: number };
  return status >= 400 && status < 500 && !temporaryErrorStatuses.has(status);
}

/** Returns the delay requested by a busy server in milliseconds, or 0 if there is none. */
export const getRequestedRetryDelay = (error: unknown) =>
  ((error ?? {}) as { retryAfterMs?: number }).retryAfterMs ?? 0;

/**
 * Whether a read can be retried without making the user wait too long. A request that timed out is retried only once.
 * If a busy server requests a delay, the total delay must not exceed the maximum. `failures` is the number of failures
 * before this one.
 */
export const canRetrySoon = (failures: number, error: unknown, maxRetries: number) =>
  failures < (error instanceof RequestTimeoutError ? Math.min(1, maxRetries) : maxRetries) &&
  getRequestedRetryDelay(error) * (failures + 1) <= MAX_DELAY_MS;

export const shouldRetry = (failures: number, error: unknown, maxRetries = MAX_RETRIES) =>
  !isPermanentError(error) && canRetrySoon(failures, error, maxRetries);

/** Creates the `retry` option for a query with fewer retries than the default. */
export const retryUpTo = (maxRetries: number) => (failures: number, error: Error) =>
  shouldRetry(failures, error, maxRetries);

/** Extends the delay to the one requested by a busy server, up to the maximum, and adds jitter. */
const adjustDelay = (ms: number, requestedMs: number, jitterKey?: object) =>
  addJitter(Math.min(Math.max(ms, requestedMs), MAX_DELAY_MS), jitterKey);

/**
 * Returns the delay before reconnecting, which grows with each failure. `failures` is the number of failures before
 * this one.
 */
export const getReconnectDelay = (failures: number, requestedMs = 0) =>
  adjustDelay(Math.min(MIN_RECONNECT_DELAY_MS * 2 ** failures, MAX_RECONNECT_DELAY_MS), requestedMs);

/** Returns the delay before required data is refetched after all retries have failed. */
export const getRefetchDelay = (error: unknown, delayMs = 5000) =>
  adjustDelay(delayMs, getRequestedRetryDelay(error), error instanceof Error ? error : undefined);

/** Returns the delay before a read is retried, which grows with each failure. */
export const getRetryDelay = (failures: number, error: unknown) =>
  getRefetchDelay(error, MIN_RETRY_DELAY_MS * 2 ** failures);
