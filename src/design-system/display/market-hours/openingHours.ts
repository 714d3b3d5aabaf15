import { getServerTime, now } from '~/platform/clock';
import { type Locale } from '../../foundations/locale/Locale';

/** A moment at which a market opens or closes, in milliseconds since the epoch. */
export type MarketHoursTimestamp = { timestamp: number };

/** The times in which a market is open, in order. */
export type OpeningHours = { opens: number; closes: number }[];

/** The gateway tells openings and closings in turn, beginning with an opening. A list that doesn't add up tells nothing. */
export function transformMarketHoursNew(timestamps: MarketHoursTimestamp[] | null | undefined): OpeningHours {
  if (!timestamps || timestamps.length % 2 !== 0) return [];
  return timestamps.flatMap((opening, index) => {
    const closing = timestamps[index + 1];
    return index % 2 === 0 && closing ? [{ opens: opening.timestamp, closes: closing.timestamp }] : [];
  });
}

/** Whether the market is open at present; opening and closing moments count as open. */
export const isMarketOpenNow = (timestamps: MarketHoursTimestamp[] | null | undefined): boolean =>
  isMarketOpenAt(transformMarketHoursNew(timestamps), getServerTime());

export const isMarketOpenAt = (hours: OpeningHours, time: number): boolean =>
  hours.some(({ opens, closes }) => time >= opens && time <= closes);

/** When the market next changes between open and closed; nothing when the hours end before. */
export function getNextOpenOrCloseTime(hours: OpeningHours, time: number): number | undefined {
  // A market is still open in the very moment it closes, so the change comes right after.
  const changes = hours.flatMap(({ opens, closes }) => [opens, closes + 1]);
  const next = Math.min(...changes.filter((change) => change > time));
  return Number.isFinite(next) ? next : undefined;
}

export type MarketDay = { day: string; hours: { open: boolean; displayString: string }[] };

const DAYS_SHOWN = 7;

/** The week from today on, as the market-hours table shows it: times of this device, days named in the locale. */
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
    // The names aren't numbers, which a record would put into an order of its own.
    return [
      `day-${index}`,
      { day: dayName.format(start), hours: hours.length > 0 ? hours : [{ open: false, displayString: '' }] },
    ];
  });
  return Object.fromEntries(days);
}
