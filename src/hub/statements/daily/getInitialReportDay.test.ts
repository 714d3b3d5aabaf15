/*
 * Checks which day is preselected for a route, an opening time and a current time. Expected values
 * assume that local time is Tokyo, nine hours ahead of UTC.
 */
import { getInitialReportDay } from './getInitialReportDay';

/**
 * Opened at 15:30, so the opening day itself, taken at midnight, is too early, and 11 February is
 * the first day accepted.
 */
const opened = new Date(2024, 1, 10, 15, 30);
const noon = new Date(2025, 5, 1, 12);

test.each([
  ['a past day', '2025/2/15', '2025-02-15'],
  ['a day that does not exist in the month', '2025/2/30', '2025-03-02'],
  ['yesterday', '2025/5/31', '2025-05-31'],
  ['today', '2025/6/1', '2025-05-31'],
  ['the day on which the account was opened', '2024/2/10', '2025-05-31'],
  ['the day after the account was opened', '2024/2/11', '2024-02-11'],
  ['a day without a month', '2025//15', '2025-05-31'],
  ['a month that is not a number', '2025/May/15', '2025-05-31'],
])('if the URL contains %s (%s), preselects the report for %s', (_what, route, expected) => {
  const [dailyYear, dailyMonth, dailyDay] = route.split('/');
  expect(getInitialReportDay({ dailyYear, dailyMonth, dailyDay }, opened, noon)).toBe(expected);
});

// At 8:00 on 1 June in Tokyo it is still 31 May in UTC, so the default is 30 May.
test.each([
  ['no day in the URL', opened, {}, '2025-05-30'],
  ['an account that was opened yesterday', new Date(2025, 4, 31, 10), {}, '2025-05-31'],
  ['yesterday in the URL', opened, { dailyYear: '2025', dailyMonth: '5', dailyDay: '31' }, '2025-05-31'],
])(
  'on a morning in Tokyo, prefers a daily report for a day that is also over in UTC (%s)',
  (_what, since, route, expected) => {
    expect(getInitialReportDay(route, since, new Date(2025, 5, 1, 8))).toBe(expected);
  },
);
