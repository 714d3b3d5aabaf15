import { withTimeout } from '~/platform/clock';
import { type AccessTokenGetter } from '~/platform/http';
import { NotSentError } from './ExecutionResult';

const TOKEN_TIMEOUT_MS = 10_000;

/**
 * The token for an order that was accepted just now. A phone may sleep while it waits for one: an order that left only
 * when it wakes would meet another market.
 */
export const getTokenWithTimeout = (getAccessToken: AccessTokenGetter) =>
  withTimeout(TOKEN_TIMEOUT_MS, getAccessToken()).catch((cause: unknown) => {
    throw new NotSentError('There was no access token in time', { cause });
  });
