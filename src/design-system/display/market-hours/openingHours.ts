import { getServerTime, now } from '~/platform/clock';
import { type Locale } from '../../foundations/locale/Locale';

/** Opening or closing time of a market, in milliseconds since the epoch. */
export type MarketHoursTimestamp = { timestamp: number };

/** Periods in which a market is open, in chronological order. */
export type OpeningHours = { opens: number; closes: number }[];

/**
 * Converts a list of alternating opening and closing times, starting with an opening time. Returns an empty list if a
 * closing time is missing.
 */
export function transformMarketHoursNew(timestamps: MarketHoursTimestamp[] | null | undefined): OpeningHours {
  if (!timestamps || timestamps.length % 2 !== 0) return [];
  return timestamps.flatMap((opening, index) => {
    const closing = timestamps[index + 1];
    return index % 2 === 0 && closing ? [{ opens: opening.timestamp, closes: closing.timestamp }] : [];
  });
}

/** Returns whether the market is open now. At its exact opening and closing times, the market counts as open. */
export const isMarketOpenNow = (timestamps: MarketHoursTimestamp[] | null | undefined): boolean =>
  isMarketOpenAt(transformMarketHoursNew(timestamps), getServerTime());

export const isMarketOpenAt = (hours: OpeningHours, time: number): boolean =>
  hours.some(({ opens, closes }) => time >= opens && time <= closes);

/** Returns the time at which the market next opens or closes, or undefined if there is no later change. */
export function getNextOpenOrCloseTime(hours: OpeningHours, time: number): number | undefined {
  // The market is still open at its closing time, so it closes one millisecond later.
  const changes = hours.flatMap(({ opens, closes }) => [opens, closes + 1]);
  const next = Math.min(...changes.filter((change) => change > time));
  return Number.isFinite(next) ? next : undefined;
}

export type MarketDay = { day: string; hours: { open: boolean; displayString: string }[] };

const DAYS_SHOWN = 7;

/**
 * Returns the opening hours for a week, starting today. Times are in the device's time zone, and day names in the given
 * language.
 */
export function transformMarketHours(marketHours: OpeningHours, locale: Locale): Record<string, MarketDay> {
  const dayName = new Intl.DateTimeFormat(locale, { weekday: 'long' });
  const time = new Intl.DateTimeFormat(locale, { hour: '2-digit', minute: '2-digit', hourCycle: 'h23' });
  const today = new Date(now());
  const midnight = (days: number) => new Date(today.getFullYear(), today.getMonth(), today.getDate() + days).getTime();

  const days = Array.from({ length: DAYS_SHOWN }, (_, index): [string, MarketDay] => {
    const [start, end] = [midnight(index), midnight(index + 1)];
    const hours = marketHours
      .filter(({ opens, closes }) => opens < end && closes > start)
      .map(({ opens, closes }) => ({
        open: true,
        displayString: `${time.format(Math.max(opens, start))} - ${closes >= end ? '24:00' : time.format(closes)}`,
      }));
    return [
      `day-${index}`,
      { day: dayName.format(start), hours: hours.length > 0 ? hours : [{ open: false, displayString: '' }] },
    ];
  });
  return Object.fromEntries(days);
}
