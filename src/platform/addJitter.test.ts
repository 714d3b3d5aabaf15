import { getReconnectDelay, getRefetchDelay, getRetryDelay } from './retries';

jest.unmock('./addJitter');

test.each<[string, () => number, minDelay: number]>([
  ['before a reconnect', () => getReconnectDelay(0), 300],
  ['before a retry', () => getRetryDelay(1, new Error()), 2000],
  ['before a refetch', () => getRefetchDelay(new Error()), 5000],
])('randomly extends the delay %s by up to 50 percent', (_, getDelay, minDelay) => {
  const tenths = Array.from({ length: 300 }, () => Math.floor((10 * getDelay()) / minDelay));
  expect(new Set(tenths)).toEqual(new Set([10, 11, 12, 13, 14]));
});

test('returns the same refetch delay for the same error', () => {
  const failure = new Error();
  expect(getRefetchDelay(failure)).toBe(getRefetchDelay(failure));
});
