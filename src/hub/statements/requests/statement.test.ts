/*
 * Pins the file names of periodic and daily statements, including the two-digit month and the
 * different forms for quarters and full years.
 */
import { dailyStatementsFileName, filename } from './statement';

test.each([
  ['m', 3, '2024-03_7100002.pdf'],
  ['m', 12, '2024-12_7100002.pdf'],
  ['q', 4, '2024-q4_7100002.pdf'],
  ['a', 0, '2024-annual_7100002.pdf'],
] as const)(
  'for the statement type "%s" and period %d of 2024, returns the file name %s',
  (period_type, period_detail, expected) => {
    expect(filename({ calendar_year: 2024, period_type, period_detail, account_id: '7100002' })).toBe(expected);
  },
);

test("pads the day in a daily statement's file name to two digits", () => {
  // Daily names end with the account type, which `filename` leaves out.
  const owner = { account_id: '7100002', account_type: 'mt5' } as const;
  expect(dailyStatementsFileName('2024-03-07', owner)).toBe('2024_03_07-7100002_mt5.pdf');
});
