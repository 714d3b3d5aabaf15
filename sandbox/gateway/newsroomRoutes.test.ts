/*
 * Tests the calendar and news endpoints over HTTP. Each test gets its own sandbox, started with
 * `held: true` at a fixed time, so expectations can be written relative to `startTime`. The tests
 * move the clock or add records through `sandbox.control` and then read the outcome through
 * `getFromGateway`.
 */
import { type Sandbox, startSandbox } from '../index';

const DAY_MS = 86_400_000;
const startTime = Date.UTC(2026, 4, 5, 12);
let sandbox: Sandbox;
beforeEach(async () => {
  sandbox = await startSandbox({ held: true, at: startTime });
});
afterEach(() => sandbox.close());

/**
 * Gets a token for each request, so a test can move the clock between two requests without reusing
 * an earlier token.
 */
async function getFromGateway(path: string) {
  const headers = { authorization: `Bearer ${sandbox.control.token().accessToken}` };
  const response = await sandbox.fetch(`${sandbox.url}/api/gateway/v4/${path}`, { headers });
  return { status: response.status, data: (await response.json()).data };
}
/**
 * The span ends one second short of a full day, which leaves out an event at exactly the same time
 * on the next day.
 */
const getCalendarPath = (time: number) => `calendar?divisionId=4&language=de&from=${time}&to=${time + DAY_MS - 1000}`;

test('returns the result of an economic event only after the event has taken place', async () => {
  // The span runs from midnight to just before the next midnight UTC, with the clock at noon, so
  // it can contain both past and future events.
  const { data } = await getFromGateway(getCalendarPath(startTime - DAY_MS / 2));
  expect(data.length).toBeGreaterThanOrEqual(8);
  expect(new Set(data.map(({ priority }: { priority: number }) => priority))).toEqual(new Set([1, 2, 3]));
  // Calendar timestamps are in seconds, while `startTime` is in milliseconds.
  for (const { timestamp, actual } of data) expect(actual === null).toBe(timestamp * 1000 > startTime);
  await sandbox.control.clock({ at: startTime + DAY_MS });
  const later = (await getFromGateway(getCalendarPath(startTime - DAY_MS / 2))).data;
  expect(later.map(({ id }: { id: number }) => id)).toEqual(data.map(({ id }: { id: number }) => id));
  expect(later.every(({ actual }: { actual: string | null }) => actual !== null)).toBe(true);
});

test('returns the news page by page, newest first', async () => {
  const getNewsPage = (offset: number) => getFromGateway(`news?divisionId=4&language=en&offset=${offset}&limit=20`);
  const pages = await Promise.all([0, 20, 40, 60].map(getNewsPage));
  // There are 47 articles, so the third page has 7 and an offset of 60 lies beyond the end.
  expect(pages.map(({ data }) => data.length)).toEqual([20, 20, 7, 0]);
  const times = pages.flatMap(({ data }) => data.map(({ timestamp }: { timestamp: number }) => timestamp));
  expect(times).toEqual([...times].sort((a, b) => b - a));
  expect(times.every((time) => time < startTime && time > startTime - 5 * DAY_MS)).toBe(true);
});

test('lets tests add invalid records to the news and the economic calendar', async () => {
  // The added event lies one second after `startTime`, well within the requested span.
  sandbox.control.calendar({ add: [{ id: 'odd', timestamp: String((startTime + 1000) / 1000), actual: null }] });
  expect((await getFromGateway(getCalendarPath(startTime - DAY_MS / 2))).data).toContainEqual(
    expect.objectContaining({ id: 'odd' }),
  );
  sandbox.control.news({ set: [{ id: 7 }] });
  // `set` replaces the existing news, so the record without a timestamp is the only one returned.
  expect((await getFromGateway('news?divisionId=4&language=en&offset=0&limit=20')).data).toEqual([{ id: 7 }]);
});

// In order: an unknown division, a missing language, a span of 32 days, an unsupported news
// language and a missing division.
test.each([
  'calendar?divisionId=5&language=en&from=0&to=1',
  'calendar?divisionId=4&from=0&to=1',
  `calendar?divisionId=4&language=en&from=0&to=${32 * DAY_MS}`,
  'news?divisionId=4&language=sv&offset=0&limit=20',
  'news?language=en',
])('rejects the invalid calendar or news request %s', async (path) =>
  expect((await getFromGateway(path)).status).toBe(400),
);
