import { formatLocalDay } from '~/platform/localDay';
import { getEarlierOfLocalAndUtcDay } from '../getEarlierOfLocalAndUtcDay';

/** The day that an address names. */
export type RouteDayParams = Partial<Record<'dailyYear' | 'dailyMonth' | 'dailyDay', string>>;

export const getPreviousDay = (date: Date) =>
  formatLocalDay(new Date(date.getFullYear(), date.getMonth(), date.getDate() - 1));

/** The address's day, if the account was open by then and it is over; else the last one that is over in UTC, too. */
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
