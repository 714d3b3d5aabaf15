const MINUTE_MS = 60_000;
const HOUR_MS = 60 * MINUTE_MS;
const DAY_MS = 24 * HOUR_MS;
const WEEK_MS = 7 * DAY_MS;
/** First Monday after 1 January 1970. */
const FIRST_MONDAY_MS = 4 * DAY_MS;

export interface TradingSession {
  open: number;
  close: number;
}

const parseClockTime = (text: string) => {
  const [hours, minutes] = text.split(':').map(Number) as [number, number];
  return hours * HOUR_MS + minutes * MINUTE_MS;
};

/**
 * Returns the sessions from Monday to Friday. If `open` is later than `close`, sessions start on the previous evening.
 */
function createWeekdaySessions(open: string, close: string): TradingSession[] {
  const evening = parseClockTime(open) > parseClockTime(close) ? DAY_MS : 0;
  return [0, 1, 2, 3, 4].map((day) => ({
    open: day * DAY_MS + parseClockTime(open) - evening,
    close: day * DAY_MS + parseClockTime(close),
  }));
}

/** Weekly trading sessions, in milliseconds since Monday 00:00. */
const weeklySessions = {
  currencies: createWeekdaySessions('22:05', '21:58'),
  metals: createWeekdaySessions('23:00', '21:55'),
  indices: createWeekdaySessions('23:05', '21:50'),
  america: createWeekdaySessions('13:30', '20:00'),
  europe: createWeekdaySessions('8:00', '16:30'),
  asia: createWeekdaySessions('0:00', '6:00'),
  coins: [{ open: -2 * DAY_MS + 14 * HOUR_MS, close: 5 * DAY_MS + 10 * HOUR_MS }],
} satisfies Record<string, TradingSession[]>;

export type TradingHoursName = keyof typeof weeklySessions;

/**
 * Creates a calendar whose trading hours are shifted as if the scene started on a Tuesday afternoon, when most markets
 * are open, or late on a Saturday morning, when all are closed. The shift is a whole number of hours, so opening times
 * keep their minutes.
 */
export function createMarketCalendar(start: number, starts: 'open' | 'closed') {
  const targetTime = FIRST_MONDAY_MS + (starts === 'open' ? DAY_MS + 14 * HOUR_MS : 5 * DAY_MS + 11 * HOUR_MS);
  const hour = Math.floor(start / HOUR_MS) * HOUR_MS;
  const shift = (((targetTime - hour) % WEEK_MS) + WEEK_MS) % WEEK_MS;

  const mondayBefore = (time: number) =>
    Math.floor((time + shift - FIRST_MONDAY_MS) / WEEK_MS) * WEEK_MS + FIRST_MONDAY_MS - shift;

  function sessions(hours: TradingHoursName, from: number, to: number): TradingSession[] {
    const found: TradingSession[] = [];
    for (let monday = mondayBefore(from) - WEEK_MS; monday < to + WEEK_MS; monday += WEEK_MS) {
      for (const { open, close } of weeklySessions[hours]) {
        if (monday + close >= from && monday + open <= to) found.push({ open: monday + open, close: monday + close });
      }
    }
    return found;
  }

  return {
    sessions,
    /** Returns whether the market is open, and when this state began and will end. */
    phase(hours: TradingHoursName, time: number): { open: boolean; since: number; until: number } {
      let since = -Infinity;
      for (const session of sessions(hours, time - WEEK_MS, time + WEEK_MS)) {
        if (time < session.open) return { open: false, since, until: session.open };
        if (time < session.close) return { open: true, since: session.open, until: session.close };
        since = session.close;
      }
      throw new Error(`No trading session within a week of ${new Date(time).toISOString()}`);
    },
    /** Returns the start of the trading day, at 22:00 market time. */
    dayStart: (time: number) => Math.floor((time + shift + 2 * HOUR_MS) / DAY_MS) * DAY_MS - shift - 2 * HOUR_MS,
    /** Returns the given time of day on an earlier weekday, `days` weekdays before the start of the scene. */
    weekdayBefore(days: number, clock: string): number {
      const today = Math.floor((start + shift) / DAY_MS) * DAY_MS;
      let day = today;
      for (let left = days; left > 0;) {
        day -= DAY_MS;
        const weekday = ((day - FIRST_MONDAY_MS) / DAY_MS) % 7;
        if (weekday < 5) left--;
      }
      return day + parseClockTime(clock) - shift;
    },
  };
}

export type MarketCalendar = ReturnType<typeof createMarketCalendar>;
