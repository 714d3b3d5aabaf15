const MINUTE = 60_000;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;
const WEEK = 7 * DAY;
/** The first Monday of the epoch. */
const MONDAY = 4 * DAY;

export interface Session {
  open: number;
  close: number;
}

const clockTime = (text: string) => {
  const [hours, minutes] = text.split(':').map(Number) as [number, number];
  return hours * HOUR + minutes * MINUTE;
};

/** Monday to Friday; a session that opens after it closes has begun the evening before. */
function weekdays(open: string, close: string): Session[] {
  const evening = clockTime(open) > clockTime(close) ? DAY : 0;
  return [0, 1, 2, 3, 4].map((day) => ({
    open: day * DAY + clockTime(open) - evening,
    close: day * DAY + clockTime(close),
  }));
}

/** Sessions of one market week, as distances from its Monday. */
const weeks = {
  currencies: weekdays('22:05', '21:58'),
  metals: weekdays('23:00', '21:55'),
  indices: weekdays('23:05', '21:50'),
  america: weekdays('13:30', '20:00'),
  europe: weekdays('8:00', '16:30'),
  asia: weekdays('0:00', '6:00'),
  coins: [{ open: -2 * DAY + 14 * HOUR, close: 5 * DAY + 10 * HOUR }],
} satisfies Record<string, Session[]>;

export type HoursName = keyof typeof weeks;

/**
 * The market week is laid around the sandbox's start: it begins on the afternoon of a Tuesday, when most
 * markets trade, or on a Saturday, when none does. Moved by whole hours, so that opening times stay plain.
 */
export function marketCalendar(start: number, starts: 'open' | 'closed') {
  const wanted = MONDAY + (starts === 'open' ? DAY + 14 * HOUR : 5 * DAY + 11 * HOUR);
  const hour = Math.floor(start / HOUR) * HOUR;
  const shift = (((wanted - hour) % WEEK) + WEEK) % WEEK;

  const mondayBefore = (time: number) => Math.floor((time + shift - MONDAY) / WEEK) * WEEK + MONDAY - shift;

  function sessions(hours: HoursName, from: number, to: number): Session[] {
    const found: Session[] = [];
    for (let monday = mondayBefore(from) - WEEK; monday < to + WEEK; monday += WEEK) {
      for (const { open, close } of weeks[hours]) {
        if (monday + close >= from && monday + open <= to) found.push({ open: monday + open, close: monday + close });
      }
    }
    return found;
  }

  return {
    sessions,
    /** Open or closed at that time, since when and until when. */
    phase(hours: HoursName, time: number): { open: boolean; since: number; until: number } {
      let since = -Infinity;
      for (const session of sessions(hours, time - WEEK, time + WEEK)) {
        if (time < session.open) return { open: false, since, until: session.open };
        if (time < session.close) return { open: true, since: session.open, until: session.close };
        since = session.close;
      }
      throw new Error(`No trading session within a week of ${new Date(time).toISOString()}`);
    },
    /** The bank's day ends at 22:00 of the market's time. */
    dayStart: (time: number) => Math.floor((time + shift + 2 * HOUR) / DAY) * DAY - shift - 2 * HOUR,
    /** That time of the n-th weekday before the start. */
    weekdayBefore(days: number, clock: string): number {
      const today = Math.floor((start + shift) / DAY) * DAY;
      let day = today;
      for (let left = days; left > 0;) {
        day -= DAY;
        const weekday = ((day - MONDAY) / DAY) % 7;
        if (weekday < 5) left--;
      }
      return day + clockTime(clock) - shift;
    },
  };
}

export type MarketCalendar = ReturnType<typeof marketCalendar>;
