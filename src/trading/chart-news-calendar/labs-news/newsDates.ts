import { getDateLocale } from '~/platform/getDateLocale';
import { formatLocalDay } from '~/platform/localDay';
import { type NewsItem } from './NewsItem';

type NewsTimestamp = NewsItem['timestamp'];
export type NewsDayGroup = {
  /** "yyyy-MM-dd" where the device is; empty for items without a readable time. */
  dayKey: string;
  title: string;
  data: NewsItem[];
};

/** Nothing for what is no time. A language that the device doesn't know is written in the device's own. */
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

/** "Monday, 05 January", in the language of the device. */
export function formatDayHeader(dayKey: string): string {
  if (!dayKey) return '';
  // At noon, so that no change of clocks leads to another day.
  const day = `${dayKey}T12:00:00`;
  const part = (options: Intl.DateTimeFormatOptions) => formatTimestamp(day, undefined, options);
  return `${part({ weekday: 'long' })}, ${dayKey.slice(8)} ${part({ month: 'long' })}`;
}

/** The latest day comes first, and in it the latest item; those without a readable time are last. */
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
