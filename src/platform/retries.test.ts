import { HttpError, RequestTimeoutError } from './http';
import { getRefetchDelay, isPermanentError, shouldRetry } from './retries';

const createStatusError = (status: number, headers?: Record<string, string>) =>
  new HttpError('ERR_STATUS', 'refused', { status, headers: new Headers(headers), data: undefined });

test.each<[string, Error, retryCount: number, refetchDelay: number | undefined]>([
  ['a broken connection', new HttpError('ERR_NETWORK', 'no answer'), 3, 5000],
  ['a timeout', new RequestTimeoutError('GET /trades'), 1, 5000],
  ['a web page instead of data', new HttpError('ERR_UNREADABLE', 'a page'), 3, 5000],
  ['an error in our own code', new Error('No data'), 3, 5000],
  ['a server error', createStatusError(500), 3, 5000],
  ['an expired token', createStatusError(401), 3, 5000],
  ['a busy server that requests a 10-second delay', createStatusError(429, { 'Retry-After': '10' }), 3, 10_000],
  ['a busy server that requests a 20-second delay', createStatusError(503, { 'Retry-After': '20' }), 1, 20_000],
  [
    'a busy server that specifies a time',
    createStatusError(503, { 'Retry-After': 'Wed, 08 Jan 2025 12:00:20 GMT', Date: 'Wed, 08 Jan 2025 12:00:00 GMT' }),
    1,
    20_000,
  ],
  ['a busy server that requests a one-hour delay', createStatusError(503, { 'Retry-After': '3600' }), 0, 30_000],
  ['a permanent error', createStatusError(403), 0, undefined],
])('returns the number of retries and the refetch delay for %s', (_, error, retryCount, refetchDelay) => {
  expect([0, 1, 2, 3].filter((failures) => shouldRetry(failures, error))).toHaveLength(retryCount);
  expect(isPermanentError(error) ? undefined : getRefetchDelay(error)).toBe(refetchDelay);
});
