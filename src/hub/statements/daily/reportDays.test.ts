/*
 * Table cases for the day chosen from a route written as year/month/day, compared as text.
 */
import { dayText } from '~/platform/localDay';
import { dayBefore, dayToBeginWith } from './reportDays';

/**
 * The time of day matters: midnight on 10 February is earlier than this moment.
 */
const opened = new Date(2024, 1, 10, 15, 30);
const yesterday = dayBefore(new Date(2025, 5, 1, 9).getTime());

test.each([
  ['a past day', '2025/2/15', '2025-02-15'],
  ['a day that the month does not have', '2025/2/30', '2025-03-02'],
  ['yesterday', '2025/5/31', '2025-05-31'],
  ['today', '2025/6/1', '2025-05-31'],
  ['the day on which the account was opened', '2024/2/10', '2025-05-31'],
  ['the day after that', '2024/2/11', '2024-02-11'],
  ['a day without a month', '2025//15', '2025-05-31'],
  ['no number', '2025/May/15', '2025-05-31'],
])('on the first of June %s in the address begins with %s as %s', (_what, route, expected) => {
  // Splitting "2025//15" leaves an empty month, which fails the digits check just as "May" does.
  const [dailyYear, dailyMonth, dailyDay] = route.split('/');
  expect(dayText(dayToBeginWith({ dailyYear, dailyMonth, dailyDay }, opened, yesterday))).toBe(expected);
});
