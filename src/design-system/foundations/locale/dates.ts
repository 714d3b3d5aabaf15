import { getDateLocale } from '~/platform/getDateLocale';
import { Locale } from './Locale';

export enum DateFormat {
  /** Jan 05, 2024, 14:07 */
  DateAbrvTime = 'DateAbrvTime',
  /** Jan 05, 2024 */
  DateAbrv = 'DateAbrv',
  /** 14:07 */
  Time = 'Time',
  /** Jan 05, 14:07 */
  ShortDateAbrvTime = 'ShortDateAbrvTime',
}

const shortDayOptions = { month: 'short', day: '2-digit' } as const;
const day = { ...shortDayOptions, year: 'numeric' } as const;
const time = { hour: '2-digit', minute: '2-digit', hourCycle: 'h23' } as const;

/** The parts of each layout. Phones join a date and a time in ways of their own, so they are written apart. */
const dateFormatOptions: Record<DateFormat, Intl.DateTimeFormatOptions[]> = {
  DateAbrvTime: [day, time],
  DateAbrv: [day],
  Time: [time],
  ShortDateAbrvTime: [shortDayOptions, time],
};

/** These write 1月5日 14:07: no leading zero for the day, no comma. */
const eastAsianLocales: ReadonlySet<Locale> = new Set([Locale.ja, Locale.ko, Locale.zhCN, Locale.zhTW]);

const dateFormatters = new Map<string, Intl.DateTimeFormat>();

/** One keeps the zone in which it was made. */
function getDateFormatter(locale: Locale, options: Intl.DateTimeFormatOptions, timeZone: string) {
  const id = locale + timeZone + JSON.stringify(options);
  let formatter = dateFormatters.get(id);
  if (!formatter) {
    const dayForm = options.day && eastAsianLocales.has(locale) ? 'numeric' : options.day;
    // Prices, statements and back ends count the years alike in every language, Thai too.
    formatter = new Intl.DateTimeFormat(getDateLocale(locale), { ...options, day: dayForm, calendar: 'gregory' });
    dateFormatters.set(id, formatter);
  }
  return formatter;
}

/** Back ends write up to nine decimals of a second; not every phone reads more than three. */
const parseTime = (value: Date | string | number) =>
  new Date(typeof value === 'string' ? value.replace(/(\.\d{3})\d+/, '$1') : value);

/** A moment in the time zone of the device, which `timeZone` names; nothing for what is no moment. */
export function formatDate(
  value: Date | string | number | null | undefined,
  layout: DateFormat,
  locale: Locale,
  timeZone = '',
) {
  const date = value == null || value === '' ? undefined : parseTime(value);
  if (!date || Number.isNaN(date.getTime())) return '';
  return dateFormatOptions[layout]
    .map((options) => getDateFormatter(locale, options, timeZone).format(date))
    .join(eastAsianLocales.has(locale) ? ' ' : ', ');
}
