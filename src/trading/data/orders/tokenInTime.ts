import { now } from '~/platform/clock';
import { type AccessTokenGetter } from '~/platform/http';
import { NotSentError } from './ExecutionResult';

const LONGEST_WAIT_MS = 10_000;

/**
 * The token for an order that was accepted just now. A phone may sleep while it waits for one: an order that left only
 * when it wakes would meet another market.
 */
export async function tokenInTime(getAccessToken: AccessTokenGetter) {
  const acceptedAt = now();
  const token = await getAccessToken().catch((cause: unknown) => {
    throw new NotSentError('There is no access token', { cause });
  });
  if (now() - acceptedAt > LONGEST_WAIT_MS) throw new NotSentError('The access token came too late');
  return token;
}
