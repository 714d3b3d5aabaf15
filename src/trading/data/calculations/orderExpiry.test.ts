/*
 * Checks the expiry time of each choice against a fixed creation time, so the results don't depend
 * on the clock.
 */
import { getExpiryTimestamp, type OrderExpiryDate } from './orderExpiry';

/**
 * Months count from 0 in `Date.UTC`, so 2 is March.
 */
const noon = Date.UTC(2026, 2, 4, 12);

test.each<[OrderExpiryDate, string]>([
  ['OneHour', '2026-03-04T13:00'],
  ['TwoHours', '2026-03-04T14:00'],
  ['ThreeHours', '2026-03-04T15:00'],
  ['FourHours', '2026-03-04T16:00'],
  ['FiveHours', '2026-03-04T17:00'],
  ['SixHours', '2026-03-04T18:00'],
  ['TwelveHours', '2026-03-05T00:00'],
  ['EighteenHours', '2026-03-05T06:00'],
  ['OneDay', '2026-03-05T12:00'],
  ['TwoDays', '2026-03-06T12:00'],
  ['OneWeek', '2026-03-11T12:00'],
  ['ThirtyDays', '2026-04-03T12:00'],
  ['SixtyDays', '2026-05-03T12:00'],
  // Months are calculated with their average length.
  ['OneMonth', '2026-04-03T22:29'],
  ['TwoMonths', '2026-05-04T08:58'],
  ['ThreeMonths', '2026-06-03T19:27'],
])('an order created at noon on 4 March 2026 with the expiry "%s" expires at %s', (choice, end) => {
  // The cut after 16 characters keeps the minutes and drops the seconds. One average month is 30
  // days, 10 hours, 29 minutes and 3 seconds, so it ends at 22:29:03 and is compared as 22:29.
  expect(new Date(getExpiryTimestamp(choice, 0, noon)).toISOString().slice(0, 16)).toBe(end);
});

test('returns 0 as the expiry time of an order that never expires', () =>
  expect(getExpiryTimestamp('NoExpiry', 0, noon)).toBe(0));
