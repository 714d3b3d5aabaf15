import { toLocalChartTimes } from './toLocalChartTimes';

const HOUR_MS = 3_600_000;

/** Returns the times as the chart library displays them, because it treats all times as UTC. */
const getDisplayedTimes = (times: number[], isDay: boolean, previousTime?: number) =>
  toLocalChartTimes(times, isDay, previousTime).map((seconds) => new Date(seconds * 1000).toISOString().slice(0, 19));

// The tests run in Tokyo's time zone, nine hours ahead of UTC.
test.each([
  ['an hour', '2026-03-03T23:00Z', false, '2026-03-04T08:00:00'],
  ['an hour on the previous day in UTC', '2026-03-04T15:00Z', false, '2026-03-05T00:00:00'],
  ['a day that starts in the evening in New York', '2026-03-03T22:00Z', true, '2026-03-04T00:00:00'],
  ['a day that starts at midnight in UTC', '2026-03-04T00:00Z', true, '2026-03-04T00:00:00'],
])('shows the chart candle for %s (%s) at the correct local time', (_candle, time, isDay, expected) => {
  expect(getDisplayedTimes([Date.parse(time)], isDay)).toEqual([expected]);
});

test('keeps candle times in strictly ascending order if two candles have the same local time', () => {
  expect(getDisplayedTimes([HOUR_MS, HOUR_MS, 2 * HOUR_MS], false)).toEqual([
    '1970-01-01T10:00:00',
    '1970-01-01T10:00:01',
    '1970-01-01T11:00:00',
  ]);
  expect(toLocalChartTimes([0], false, 1e12)).toEqual([1e12 + 1]);
});
