import { formatLocalDay, parseLocalDay } from '~/platform/localDay';

const DAY_MS = 86_400_000;

/** Whole days, such as "2025-01-15". They become moments when something is asked for: until then the zone may change. */
export type DayRange = { first: string; last: string };

/** Today and the seven days before. */
export const getDefaultDayRange = (now: number): DayRange => ({
  first: formatLocalDay(new Date(now - 7 * DAY_MS)),
  last: formatLocalDay(new Date(now)),
});

/** From the beginning of the first day to the last second of the last one, on the device's calendar. */
export const toTimeRange = ({ first, last }: DayRange) => ({
  start: parseLocalDay(first)!,
  end: new Date(parseLocalDay(last)!.setHours(23, 59, 59, 0)),
});

export function isLongerThanOneYear(days: DayRange) {
  const { start, end } = toTimeRange(days);
  return end.getTime() - start.getTime() > 365 * DAY_MS;
}
