import { dayOf, dayText } from '~/platform/localDay';

const DAY_MS = 86_400_000;

/** Whole days, such as "2025-01-15". They become moments when something is asked for: until then the zone may change. */
export type DayRange = { first: string; last: string };

/** Today and the seven days before. */
export const defaultDays = (now: number): DayRange => ({
  first: dayText(new Date(now - 7 * DAY_MS)),
  last: dayText(new Date(now)),
});

/** From the beginning of the first day to the last second of the last one, on the device's calendar. */
export const timeRangeOf = ({ first, last }: DayRange) => ({
  start: dayOf(first)!,
  end: new Date(dayOf(last)!.setHours(23, 59, 59, 0)),
});

export function isOverOneYear(days: DayRange) {
  const { start, end } = timeRangeOf(days);
  return end.getTime() - start.getTime() > 365 * DAY_MS;
}
