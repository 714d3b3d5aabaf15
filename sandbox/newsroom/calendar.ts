/*
 * Invents economic events day by day from the scene's seed. `getEconomicCalendar` creates each day
 * that the period touches, cuts the result to the period and hides results that aren't out yet.
 * Events are created anew on each call, so the draws from `random` must keep their order: one more
 * or one fewer shifts the values after it.
 */
import { createSeededRandom } from '../world/random';
import { defineEditableRecords, type NewsroomRecord } from './records';

const MINUTE_MS = 60_000;
const DAY_MS = 86_400_000;

/** Sample economic releases. Results and forecasts are random values close to `typicalValue`. */
const economicReleases: [
  currency: string,
  priority: 1 | 2 | 3,
  event: string,
  typicalValue: number,
  decimals: number,
  unit: string,
][] = [
  ['USD', 3, 'Federal Funds Rate', 4.5, 2, '%'],
  ['USD', 3, 'Consumer Price Index (YoY)', 2.9, 1, '%'],
  ['USD', 3, 'Non-Farm Employment Change', 182, 0, 'K'],
  ['EUR', 3, 'Main Refinancing Rate', 2.4, 2, '%'],
  ['EUR', 3, 'Gross Domestic Product (QoQ)', 0.3, 1, '%'],
  ['GBP', 3, 'Official Bank Rate', 4.25, 2, '%'],
  ['JPY', 3, 'Policy Rate', 0.5, 2, '%'],
  ['AUD', 3, 'Employment Change', 24.5, 1, 'K'],
  ['USD', 2, 'Unemployment Claims', 221, 0, 'K'],
  ['USD', 2, 'Crude Oil Inventories', -1.8, 1, 'M'],
  ['EUR', 2, 'Manufacturing Purchasing Managers’ Index', 49.2, 1, ''],
  ['GBP', 2, 'Retail Sales (MoM)', 0.4, 1, '%'],
  ['CAD', 2, 'Building Permits (MoM)', 1.6, 1, '%'],
  ['CHF', 2, 'Economic Barometer', 101.3, 1, ''],
  ['JPY', 2, 'Household Spending (YoY)', 1.1, 1, '%'],
  ['NZD', 2, 'Trade Balance', -520, 0, 'M'],
  ['CNY', 2, 'Industrial Production (YoY)', 5.4, 1, '%'],
  ['EUR', 1, 'Consumer Confidence', -13.6, 1, ''],
  ['GBP', 1, 'House Price Index (MoM)', 0.2, 1, '%'],
  ['USD', 1, 'Wholesale Inventories (MoM)', 0.1, 1, '%'],
  ['SEK', 1, 'Industrial Orders (MoM)', 0.7, 1, '%'],
  ['NOK', 1, 'Credit Indicator (YoY)', 3.8, 1, '%'],
  ['JPY', 1, 'Machine Tool Orders (YoY)', 4.2, 1, '%'],
  ['AUD', 1, 'Private Sector Credit (MoM)', 0.5, 1, '%'],
  ['CAD', 1, 'Wholesale Sales (MoM)', 0.3, 1, '%'],
];

type EconomicEvent = NewsroomRecord & { timestamp: number; icon: string; actual: string | null };

/**
 * `day` counts days since 1970 in UTC. Each day has its own random sequence, so its events don't
 * depend on the period asked for.
 */
function createEventsOfDay(seed: number, day: number): EconomicEvent[] {
  const random = createSeededRandom(seed, `calendar of ${day}`);
  const remainingReleases = [...economicReleases];
  const takeRandomRelease = (priority?: number) => {
    const matchingReleases = remainingReleases.filter((release) => priority === undefined || release[1] === priority);
    const release = matchingReleases[Math.floor(random() * matchingReleases.length)]!;
    remainingReleases.splice(remainingReleases.indexOf(release), 1);
    return release;
  };
  // Adds 5 to 13 releases to the three fixed priorities. The total of at most 16 stays below the
  // 25 in the list, so a draw always finds one.
  const extraCount = 5 + Math.floor(random() * 9);
  const releases = [
    takeRandomRelease(1),
    takeRandomRelease(2),
    takeRandomRelease(3),
    ...Array.from({ length: extraCount }, () => takeRandomRelease()),
  ];
  // A time is one of the 96 quarter hours of the day: a draw of 0.5 gives 48, which is 12:00 UTC.
  const scheduledReleases = releases.map((release) => ({
    release,
    time: day * DAY_MS + Math.floor(random() * 96) * 15 * MINUTE_MS,
  }));
  return scheduledReleases
    .sort((a, b) => a.time - b.time)
    .map(({ release: [currency, priority, event, typicalValue, decimals, unit], time }, index) => {
      // Varies by about a sixteenth of the typical value either way: 182 gives 171K to 193K. The
      // added 0.1 lets values near zero vary too.
      const createValue = () =>
        (typicalValue + (Math.abs(typicalValue) / 8 + 0.1) * (random() - 0.5)).toFixed(decimals) + unit;
      // Numbered after sorting, so IDs rise with time. With at most 16 events a day, they can't
      // run into the next day's hundred.
      return {
        id: day * 100 + index,
        timestamp: time / 1000,
        event,
        country: currency.slice(0, 2),
        icon: currency,
        priority,
        actual: createValue(),
        forecast: createValue(),
        previous: createValue(),
      };
    });
}

/** Fictitious economic events. The same seed and day always result in the same events. */
export const getEconomicCalendar = defineEditableRecords((world) => (from, to) => {
  // Counts both end days: from noon on one day to noon two days later makes three. A reversed
  // period ends up empty.
  const days = Array.from({ length: Math.floor(to / DAY_MS) - Math.floor(from / DAY_MS) + 1 }, (_, index) =>
    createEventsOfDay(world.scene.seed, Math.floor(from / DAY_MS) + index),
  );
  // Both limits are inclusive. The clock is read on each call, so a result appears once its time
  // has come.
  return days
    .flat()
    .filter(({ timestamp }) => timestamp * 1000 >= from && timestamp * 1000 <= to)
    .map((event) => (isUpcomingEvent(event, world.clock.now()) ? { ...event, actual: null } : event));
});

const isUpcomingEvent = ({ timestamp }: EconomicEvent, now: number) => timestamp * 1000 > now;
