const DAY_MS = 86_400_000;

/** The last second of a day, on the device's calendar. */
export const endOfDay = (day: Date) => new Date(new Date(day).setHours(23, 59, 59, 0));

/** Today and the seven days before. */
export const defaultTimeRange = (now: number) => ({
  start: new Date(new Date(now - 7 * DAY_MS).setHours(0, 0, 0, 0)),
  end: endOfDay(new Date(now)),
});

export const isTimeRangeOverOneYear = (start: Date, end: Date) => end.getTime() - start.getTime() > 365 * DAY_MS;
