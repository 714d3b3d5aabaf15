const HOUR_MS = 3_600_000;

/**
 * The library knows no time zones and marks new days and months by UTC. So a candle gets the device's clock time as
 * if that were UTC, in seconds. A day's candle begins the evening before: it gets the date on which most of it lies.
 */
function toLocalChartTime(time: number, isDay: boolean) {
  const localDate = new Date(isDay ? time + 12 * HOUR_MS : time);
  return isDay
    ? Date.UTC(localDate.getFullYear(), localDate.getMonth(), localDate.getDate()) / 1000
    : Math.floor(time / 1000) - localDate.getTimezoneOffset() * 60;
}

/** The same for a whole list. When clocks are set back an hour comes twice, but the library takes only later times. */
export function toLocalChartTimes(times: number[], isDay: boolean, previousTime = -Infinity): number[] {
  let last = previousTime;
  return times.map((time) => (last = Math.max(toLocalChartTime(time, isDay), last + 1)));
}
