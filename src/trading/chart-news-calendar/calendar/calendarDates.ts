import { now } from '~/platform/clock';
import { formatLocalDay } from '~/platform/localDay';

// Dates are strings in the format "yyyy-MM-dd". Month and weekday names are always in English.

const DAY_MS = 86_400_000;
const months = 'January February March April May June July August September October November December'.split(' ');
const weekdays = 'Sun Mon Tue Wed Thu Fri Sat'.split(' ');

const formatIsoDate = (time: number) => new Date(time).toISOString().slice(0, 10);

/** Parses a date as UTC, because a calendar day has no time zone. Returns `undefined` for an invalid date. */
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

/** Returns the month and year, such as "March 2024". */
export function getMonth(date: string): string {
  const day = parseIsoDate(date);
  return day ? `${months[day.getUTCMonth()]} ${String(day.getUTCFullYear()).padStart(4, '0')}` : '';
}

/** Returns the weekday, such as "Mon". */
export const getWeekDay = (date: string): string => weekdays[parseIsoDate(date)?.getUTCDay() ?? -1] ?? '';

/** Returns today's date in the device's time zone. */
export const getToday = (): string => formatLocalDay(new Date(now()));

/** Returns today's date in UTC, the time zone of the events. */
export const getTodayUTC = (): string => formatIsoDate(now());

/** Returns the start and the last whole second of a UTC day, as timestamps in milliseconds. */
export function getDayRange(day: string) {
  const from = Date.parse(`${day}T00:00:00.000Z`);
  return { from, to: from + DAY_MS - 1000 };
}

export const addDays = (date: string, days: number): string => {
  const day = parseIsoDate(date);
  return day ? formatIsoDate(day.getTime() + days * DAY_MS) : '';
};

/** Returns the seven days of the week containing `date`. `firstDay` is 0 if the week starts on Sunday. */
export function getWeekDates(date: string, firstDay: number): string[] {
  const day = parseIsoDate(date);
  if (!day) return [];
  const first = addDays(date, -((day.getUTCDay() - firstDay + 7) % 7));
  return Array.from({ length: 7 }, (_, index) => addDays(first, index));
}
