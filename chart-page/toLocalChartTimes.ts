const HOUR_MS = 3_600_000;

/**
 * Returns the local time of a candle as if it were UTC, in seconds, because the chart library doesn't support time
 * zones and marks new days and months by UTC. A daily candle can start on the previous evening, so it is assigned to
 * the date that contains most of it.
 */
function toLocalChartTime(time: number, isDay: boolean) {
  const localDate = new Date(isDay ? time + 12 * HOUR_MS : time);
  return isDay
    ? Date.UTC(localDate.getFullYear(), localDate.getMonth(), localDate.getDate()) / 1000
    : Math.floor(time / 1000) - localDate.getTimezoneOffset() * 60;
}

/**
 * Converts candle times to strictly ascending chart times, as the library requires. When clocks are set back, local
 * times are repeated. A candle that wouldn't be later than the previous one is then placed one second after it.
 */
export function toLocalChartTimes(times: number[], isDay: boolean, previousTime = -Infinity): number[] {
  let last = previousTime;
  return times.map((time) => (last = Math.max(toLocalChartTime(time, isDay), last + 1)));
}
