import { getDateLocale } from '~/platform/getDateLocale';
import { formatLocalDay } from '~/platform/localDay';
import { type NewsItem } from './NewsItem';

type NewsTimestamp = NewsItem['timestamp'];
export type NewsDayGroup = {
  /** Date in the device's time zone as "yyyy-MM-dd". Empty for items without a valid time. */
  dayKey: string;
  title: string;
  data: NewsItem[];
};

/** Returns an empty string for an invalid time. Falls back to the device's language if the locale isn't supported. */
function formatTimestamp(timestamp: NewsTimestamp, locale: string | undefined, options: Intl.DateTimeFormatOptions) {
  const time = new Date(timestamp);
  if (Number.isNaN(time.getTime())) return '';
  try {
    return new Intl.DateTimeFormat(getDateLocale(locale), options).format(time);
  } catch {
    return new Intl.DateTimeFormat(undefined, options).format(time);
  }
}

export const formatNewsRowTime = (timestamp: NewsTimestamp, locale: string): string =>
  formatTimestamp(timestamp, locale, { hour: '2-digit', minute: '2-digit' });

export const formatNewsDetailDate = (timestamp: NewsTimestamp, locale: string): string =>
  formatTimestamp(timestamp, locale, { day: '2-digit', month: '2-digit', year: 'numeric' });

export function localDateKey(timestamp: NewsTimestamp): string {
  const time = new Date(timestamp);
  return Number.isNaN(time.getTime()) ? '' : formatLocalDay(time);
}

/** Returns a heading such as "Monday, 05 January", in the device's language. */
export function formatDayHeader(dayKey: string): string {
  if (!dayKey) return '';
  // Uses noon, so that daylight saving time can't change the date.
  const day = `${dayKey}T12:00:00`;
  const part = (options: Intl.DateTimeFormatOptions) => formatTimestamp(day, undefined, options);
  return `${part({ weekday: 'long' })}, ${dayKey.slice(8)} ${part({ month: 'long' })}`;
}

/** Groups news by day, latest first. Items without a valid time come last. */
export function groupNewsItemsByDay(items: readonly NewsItem[]): NewsDayGroup[] {
  const days = new Map<string, NewsItem[]>();
  for (const item of items) {
    const key = localDateKey(item.timestamp);
    days.set(key, [...(days.get(key) ?? []), item]);
  }
  const getTime = ({ timestamp }: NewsItem) => new Date(timestamp).getTime() || 0;
  return [...days]
    .sort(([a], [b]) => (a < b ? 1 : -1))
    .map(([dayKey, data]) => ({
      dayKey,
      title: formatDayHeader(dayKey),
      data: data.sort((a, b) => getTime(b) - getTime(a)),
    }));
}
