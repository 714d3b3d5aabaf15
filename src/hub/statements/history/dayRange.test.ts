import { getDefaultDayRange, isLongerThanOneYear, toTimeRange } from './dayRange';

test.each([
  ['365 days', '2025-01-13', false],
  ['366 days', '2025-01-14', true],
])('a range of %s (until %s) is longer than one year: %s', (_days, last, isTooLong) => {
  expect(isLongerThanOneYear({ first: '2024-01-15', last })).toBe(isTooLong);
});

test('defaults to today and the previous seven days, from midnight to midnight', () => {
  const days = getDefaultDayRange(new Date(2025, 5, 10, 9, 30).getTime());
  expect(toTimeRange(days)).toEqual({ start: new Date(2025, 5, 3), end: new Date(2025, 5, 10, 23, 59, 59) });
});
