import { now } from '~/platform/clock';
import { formatLocalDay } from '~/platform/localDay';

// Dates are texts, "yyyy-MM-dd". Names of months and weekdays are English in every language of the app.

const DAY_MS = 86_400_000;
const months = 'January February March April May June July August September October November December'.split(' ');
const weekdays = 'Sun Mon Tue Wed Thu Fri Sat'.split(' ');

const formatIsoDate = (time: number) => new Date(time).toISOString().slice(0, 10);

/** A calendar day has no time zone, so it is calculated as if it were in UTC. Nothing for what is no day. */
function parseIsoDate(date: string): Date | undefined {
  const day = new Date(/^\d{4}-\d{2}-\d{2}$/.test(date) ? date : NaN);
  return Number.isNaN(day.getTime()) ? undefined : day;
}

const getMonthStart = (date: string, distance: number) => {
  const day = parseIsoDate(date);
  return day ? formatIsoDate(Date.UTC(day.getUTCFullYear(), day.getUTCMonth() + distance, 1)) : '';
};
export const getNextMonth = (date: string): string => getMonthStart(date, 1);
export const getPrevMonth = (date: string): string => getMonthStart(date, -1);

/** "March 2024" */
export function getMonth(date: string): string {
  const day = parseIsoDate(date);
  return day ? `${months[day.getUTCMonth()]} ${String(day.getUTCFullYear()).padStart(4, '0')}` : '';
}

/** "Mon" */
export const getWeekDay = (date: string): string => weekdays[parseIsoDate(date)?.getUTCDay() ?? -1] ?? '';

/** Today where the device is. */
export const getToday = (): string => formatLocalDay(new Date(now()));

/** Today as the events count it. */
export const getTodayUTC = (): string => formatIsoDate(now());

/** The times between which a day's events lie, to the last whole second. */
export function getDayRange(day: string) {
  const from = Date.parse(`${day}T00:00:00.000Z`);
  return { from, to: from + DAY_MS - 1000 };
}

export const addDays = (date: string, days: number): string => {
  const day = parseIsoDate(date);
  return day ? formatIsoDate(day.getTime() + days * DAY_MS) : '';
};

/** The seven days of a date's week; 0 stands for a week that begins on Sunday. */
export function getWeekDates(date: string, firstDay: number): string[] {
  const day = parseIsoDate(date);
  if (!day) return [];
  const first = addDays(date, -((day.getUTCDay() - firstDay + 7) % 7));
  return Array.from({ length: 7 }, (_, index) => addDays(first, index));
}
