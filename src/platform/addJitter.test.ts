import { getReconnectDelay, getRefetchDelay, getRetryDelay } from './retries';

jest.unmock('./addJitter');

test.each<[string, () => number, minDelay: number]>([
  ['lost the same connection', () => getReconnectDelay(0), 300],
  ['got the same error', () => getRetryDelay(1, new Error()), 2000],
  ['gave up on the same reading', () => getRefetchDelay(new Error()), 5000],
])('those who %s together come back one by one, and none too soon', (_, getDelay, minDelay) => {
  const tenths = Array.from({ length: 300 }, () => Math.floor((10 * getDelay()) / minDelay));
  expect(new Set(tenths)).toEqual(new Set([10, 11, 12, 13, 14]));
});

test('who asks again after the same failure hears the same, so that a wait under way stays as it is', () => {
  const failure = new Error();
  expect(getRefetchDelay(failure)).toBe(getRefetchDelay(failure));
});
