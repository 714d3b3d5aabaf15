import { HttpError, SilenceError } from './http';
import { isRefusal, mayRepeat, nextReadMs } from './retries';

const answered = (status: number, headers?: Record<string, string>) =>
  new HttpError('ERR_STATUS', 'refused', { status, headers: new Headers(headers), data: undefined });

test.each<[string, Error, repeats: number, next: number | undefined]>([
  ['a broken connection', new HttpError('ERR_NETWORK', 'no answer'), 3, 5000],
  ['silence, in which each try takes long', new SilenceError('GET /trades'), 1, 5000],
  ['a page in place of data', new HttpError('ERR_UNREADABLE', 'a page'), 3, 5000],
  ['an error of our own', new Error('No data'), 3, 5000],
  ['a failing server', answered(500), 3, 5000],
  ['an ended token', answered(401), 3, 5000],
  ['a busy server', answered(429, { 'Retry-After': '10' }), 3, 10_000],
  ['a busier one', answered(503, { 'Retry-After': '20' }), 1, 20_000],
  [
    'one that names the time',
    answered(503, { 'Retry-After': 'Wed, 08 Jan 2025 12:00:20 GMT', Date: 'Wed, 08 Jan 2025 12:00:00 GMT' }),
    1,
    20_000,
  ],
  ['one that wants to rest for an hour', answered(503, { 'Retry-After': '3600' }), 0, 30_000],
  ['a refusal', answered(403), 0, undefined],
])('%s', (_, error, repeats, next) => {
  expect([0, 1, 2, 3].filter((failures) => mayRepeat(failures, error))).toHaveLength(repeats);
  expect(isRefusal(error) ? undefined : nextReadMs(error)).toBe(next);
});
