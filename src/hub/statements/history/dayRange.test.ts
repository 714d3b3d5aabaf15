/*
 * Checks the one-year limit on both sides of its boundary and the default range, using local dates
 * as the code does.
 */
import { getDefaultDayRange, isLongerThanOneYear, toTimeRange } from './dayRange';

// Both end days count, so 2025-01-13 is day 365.
test.each([
  ['365 days', false, '2025-01-13'],
  ['366 days', true, '2025-01-14'],
])('detects day ranges of more than one year (%s: %s)', (_days, isTooLong, last) => {
  expect(isLongerThanOneYear({ first: '2024-01-15', last })).toBe(isTooLong);
});

test('uses today and the previous seven days as the default range of the transaction history', () => {
  const days = getDefaultDayRange(new Date(2025, 5, 10, 9, 30).getTime());
  expect(toTimeRange(days)).toEqual({ start: new Date(2025, 5, 3), end: new Date(2025, 5, 10, 23, 59, 59) });
});
