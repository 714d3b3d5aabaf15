import { withTimeout } from '~/platform/clock';
import { type AccessTokenGetter } from '~/platform/http';
import { NotSentError } from './ExecutionResult';

const TOKEN_TIMEOUT_MS = 10_000;

/**
 * Returns the access token for an order that the user has just confirmed. If it takes too long, for example because the
 * phone has gone to sleep, the order isn't sent, because the market may have changed.
 */
export const getTokenWithTimeout = (getAccessToken: AccessTokenGetter) =>
  withTimeout(TOKEN_TIMEOUT_MS, getAccessToken()).catch((cause: unknown) => {
    throw new NotSentError('The access token was not available in time', { cause });
  });
