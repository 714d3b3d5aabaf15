const HOUR_MS = 3_600_000;

/**
 * Returns the device's local time as if it were UTC, in seconds, because the chart library has no time zones and marks
 * new days and months by UTC. A daily candle can start on the evening before, so it gets the date on which most of it
 * falls.
 */
function toLocalChartTime(time: number, isDay: boolean) {
  const localDate = new Date(isDay ? time + 12 * HOUR_MS : time);
  return isDay
    ? Date.UTC(localDate.getFullYear(), localDate.getMonth(), localDate.getDate()) / 1000
    : Math.floor(time / 1000) - localDate.getTimezoneOffset() * 60;
}

/**
 * Converts a list of candle times. When clocks are set back, an hour occurs twice, but the library only accepts
 * ascending times.
 */
export function toLocalChartTimes(times: number[], isDay: boolean, previousTime = -Infinity): number[] {
  let last = previousTime;
  return times.map((time) => (last = Math.max(toLocalChartTime(time, isDay), last + 1)));
}
