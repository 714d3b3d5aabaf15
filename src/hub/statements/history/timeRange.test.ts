/*
 * Checks the one-year limit on both sides of its boundary, and the range offered at first.
 */
import { defaultTimeRange, endOfDay, isTimeRangeOverOneYear } from './timeRange';

// 2024 is a leap year: January 15 to the following January 13 is 365 days, less a second.
test.each([
  ['365 days', new Date(2025, 0, 13), false],
  ['366 days', new Date(2025, 0, 14), true],
])('a range of %s', (_days, last, isTooLong) => {
  expect(isTimeRangeOverOneYear(new Date(2024, 0, 15), endOfDay(last))).toBe(isTooLong);
});

test('at first it is today with the seven days before', () => {
  const { start, end } = defaultTimeRange(new Date(2025, 5, 10, 9, 30).getTime());
  expect([start, end]).toEqual([new Date(2025, 5, 3), new Date(2025, 5, 10, 23, 59, 59)]);
});
