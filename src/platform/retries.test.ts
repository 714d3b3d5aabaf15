import { HttpError, RequestTimeoutError } from './http';
import { getRefetchDelay, isPermanentError, shouldRetry } from './retries';

const createStatusError = (status: number, headers?: Record<string, string>) =>
  new HttpError('ERR_STATUS', 'refused', { status, headers: new Headers(headers), data: undefined });

test.each<[string, Error, retryCount: number, refetchDelay: number | undefined]>([
  ['a broken connection', new HttpError('ERR_NETWORK', 'no answer'), 3, 5000],
  ['silence, in which each try takes long', new RequestTimeoutError('GET /trades'), 1, 5000],
  ['a page in place of data', new HttpError('ERR_UNREADABLE', 'a page'), 3, 5000],
  ['an error of our own', new Error('No data'), 3, 5000],
  ['a failing server', createStatusError(500), 3, 5000],
  ['an ended token', createStatusError(401), 3, 5000],
  ['a busy server', createStatusError(429, { 'Retry-After': '10' }), 3, 10_000],
  ['a busier one', createStatusError(503, { 'Retry-After': '20' }), 1, 20_000],
  [
    'one that names the time',
    createStatusError(503, { 'Retry-After': 'Wed, 08 Jan 2025 12:00:20 GMT', Date: 'Wed, 08 Jan 2025 12:00:00 GMT' }),
    1,
    20_000,
  ],
  ['one that wants to rest for an hour', createStatusError(503, { 'Retry-After': '3600' }), 0, 30_000],
  ['a refusal', createStatusError(403), 0, undefined],
])('%s', (_, error, retryCount, refetchDelay) => {
  expect([0, 1, 2, 3].filter((failures) => shouldRetry(failures, error))).toHaveLength(retryCount);
  expect(isPermanentError(error) ? undefined : getRefetchDelay(error)).toBe(refetchDelay);
});
