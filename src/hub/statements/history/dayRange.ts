import { formatLocalDay, parseLocalDay } from '~/platform/localDay';

const DAY_MS = 86_400_000;

/**
 * Calendar days such as "2025-01-15". Converted to timestamps only for requests, because the device's time zone can
 * change.
 */
export type DayRange = { first: string; last: string };

export const getDefaultDayRange = (now: number): DayRange => ({
  first: formatLocalDay(new Date(now - 7 * DAY_MS)),
  last: formatLocalDay(new Date(now)),
});

/** Returns the start of the first day and the last second of the last day, in local time. */
export const toTimeRange = ({ first, last }: DayRange) => ({
  start: parseLocalDay(first)!,
  end: new Date(parseLocalDay(last)!.setHours(23, 59, 59, 0)),
});

export function isLongerThanOneYear(days: DayRange) {
  const { start, end } = toTimeRange(days);
  return end.getTime() - start.getTime() > 365 * DAY_MS;
}
