import { getDefaultDayRange, isLongerThanOneYear, toTimeRange } from './dayRange';

test.each([
  ['365 days', "isn't", '2025-01-13'],
  ['366 days', 'is', '2025-01-14'],
])('a range of %s %s longer than one year', (_days, verb, last) => {
  expect(isLongerThanOneYear({ first: '2024-01-15', last })).toBe(verb === 'is');
});

test('uses today and the previous seven days as the default range of the transaction history', () => {
  const days = getDefaultDayRange(new Date(2025, 5, 10, 9, 30).getTime());
  expect(toTimeRange(days)).toEqual({ start: new Date(2025, 5, 3), end: new Date(2025, 5, 10, 23, 59, 59) });
});
