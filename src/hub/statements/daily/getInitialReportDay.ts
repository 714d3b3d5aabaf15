import { formatLocalDay } from '~/platform/localDay';
import { getEarlierOfLocalAndUtcDay } from '../getEarlierOfLocalAndUtcDay';

export type RouteDayParams = Partial<Record<'dailyYear' | 'dailyMonth' | 'dailyDay', string>>;

export const getPreviousDay = (date: Date) =>
  formatLocalDay(new Date(date.getFullYear(), date.getMonth(), date.getDate() - 1));

/**
 * Returns the day from the URL if it is in the past and after the day on which the account was opened. Otherwise
 * returns the last day that is over both in local time and in UTC. If the account didn't exist on that day, returns
 * yesterday.
 */
export function getInitialReportDay(
  { dailyYear, dailyMonth, dailyDay }: RouteDayParams,
  openedAt: Date | undefined,
  now: Date,
) {
  const parts = [dailyYear, dailyMonth, dailyDay].map((part) => (part && /^\d+$/.test(part) ? Number(part) : NaN));
  const [year, month, date] = parts as [number, number, number];
  const routeDay = new Date(year, month - 1, date);
  const yesterday = getPreviousDay(now);
  if (openedAt && routeDay >= openedAt && formatLocalDay(routeDay) <= yesterday) return formatLocalDay(routeDay);
  const lastCompletedDay = getPreviousDay(getEarlierOfLocalAndUtcDay(now));
  return !openedAt || lastCompletedDay >= formatLocalDay(openedAt) ? lastCompletedDay : yesterday;
}
