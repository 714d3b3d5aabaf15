import { dayText } from '~/platform/localDay';
import { todayInUtcToo } from '../todayInUtcToo';

/** The day that an address names. */
export type RouteDay = Partial<Record<'dailyYear' | 'dailyMonth' | 'dailyDay', string>>;

export const dayBefore = (date: Date) => dayText(new Date(date.getFullYear(), date.getMonth(), date.getDate() - 1));

/** The address's day, if the account was open by then and it is over; else the last one that is over in UTC, too. */
export function dayToBeginWith({ dailyYear, dailyMonth, dailyDay }: RouteDay, opened: Date | undefined, now: Date) {
  const parts = [dailyYear, dailyMonth, dailyDay].map((part) => (part && /^\d+$/.test(part) ? Number(part) : NaN));
  const [year, month, date] = parts as [number, number, number];
  const named = new Date(year, month - 1, date);
  const yesterday = dayBefore(now);
  if (opened && named >= opened && dayText(named) <= yesterday) return dayText(named);
  const last = dayBefore(todayInUtcToo(now));
  return !opened || last >= dayText(opened) ? last : yesterday;
}
