import { getDefaultDayRange, isLongerThanOneYear, toTimeRange } from './dayRange';

test.each([
  ['365 days', '2025-01-13', false],
  ['366 days', '2025-01-14', true],
])(
  'for a range of %s that ends on %s, returns %s when asked whether it is longer than one year',
  (_days, last, isTooLong) => {
    expect(isLongerThanOneYear({ first: '2024-01-15', last })).toBe(isTooLong);
  },
);

test('uses today and the previous seven days as the default range of the transaction history', () => {
  const days = getDefaultDayRange(new Date(2025, 5, 10, 9, 30).getTime());
  expect(toTimeRange(days)).toEqual({ start: new Date(2025, 5, 3), end: new Date(2025, 5, 10, 23, 59, 59) });
});
