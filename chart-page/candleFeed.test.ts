/*
 * Drives the candle feed against a fake app and fake timers, so each response and each refresh
 * happens exactly when a test asks for it. Requests wait in a queue until a test answers them, and
 * what the listener receives is written to a list of short strings. A test therefore alternates
 * between answering a request and advancing the clock, then compares the whole list in order.
 */
import { type Candle, type ChartCandleRequest } from '../src/trading/chart-news-calendar/chart/messages/ChartMessage';
import { type App } from './app';
import { openCandleFeed } from './candleFeed';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/**
 * The close defaults to the time, so a reported number identifies its candle. A different close
 * marks a newer version of the same candle: `createCandle(40, 41)` is reported as 41.
 */
const createCandle = (time: number, close = time): Candle => ({ time, open: 1, high: 9, low: 1, close });

/** Simulates the app that embeds the page. `respond` settles the oldest pending request. */
function openTestFeed() {
  const pendingRequests: { request: ChartCandleRequest; resolve: (response: unknown) => void }[] = [];
  const sendRequest = (_: string, request: ChartCandleRequest) =>
    new Promise((resolve) => pendingRequests.push({ request, resolve }));
  const reported: string[] = [];
  const write = (name: string) => (candles: Candle[]) =>
    reported.push(`${name} ${candles.map(({ close }) => close).join()}`);
  const feed = openCandleFeed({ request: sendRequest } as unknown as App, 'EURUSD', 'H1', {
    onCandlesReplaced: write('all'),
    onLatestCandles: write('newest'),
    onFailure: () => reported.push('failed'),
  });
  const respond = async (candles: Candle[] | null) => {
    const { request, resolve } = pendingRequests.shift()!;
    // Null stands for a failed request and is passed on as it is. An empty array is truthy, so it
    // still arrives as a payload without candles.
    resolve(candles && { payload: candles });
    // Lets the feed's code after its `await` run, so that it has reported and set its next timer
    // before the test continues.
    await jest.advanceTimersByTimeAsync(0);
    return request;
  };
  return { feed, respond, reported, pendingRequests, advanceTime: () => jest.advanceTimersByTimeAsync(1000) };
}

test('adds newer and older candles to the loaded ones', async () => {
  const { feed, respond, reported, pendingRequests, advanceTime } = openTestFeed();
  expect(await respond([createCandle(30), createCandle(40)])).toMatchObject({ chartFrom: 0, chartCountBack: 300 });
  await advanceTime();
  // A refresh starts at the last loaded candle and has no count. Candle 40 comes back with close
  // 41 and replaces the old one, and 50 is appended.
  expect(await respond([createCandle(40, 41), createCandle(50)])).toEqual({
    chartFrom: 40,
    chartTo: expect.any(Number),
    chartSymbol: 'EURUSD',
    chartInterval: 'H1',
  });
  feed.loadOlder();
  // Has no effect, because the first call marks itself as loading before it waits for the
  // response.
  feed.loadOlder();
  expect(pendingRequests).toHaveLength(1);
  // The oldest candle is at 30, so the request ends at 29 and doesn't return that candle again.
  expect(await respond([createCandle(10), createCandle(20)])).toMatchObject({ chartTo: 29, chartCountBack: 300 });
  await advanceTime();
  // A failed refresh changes nothing, and the next one is still sent.
  await respond(null);
  await advanceTime();
  // The last loaded candle is at 50, but this response starts at 90. The feed takes that as a gap
  // and drops the earlier candles.
  await respond([createCandle(90)]);
  expect(reported).toEqual(['all 30,40', 'newest 41,50', 'all 10,20,30,41,50', 'all 90']);
  // An empty response means that there are no older candles, so the next call sends nothing.
  feed.loadOlder();
  await respond([]);
  feed.loadOlder();
  expect(pendingRequests).toHaveLength(0);
});

test('replaces all candles in a chart if the device’s time zone changes', async () => {
  const { respond, reported, advanceTime } = openTestFeed();
  await respond([createCandle(30), createCandle(40)]);
  const zone = { timeZone: 'America/New_York' } as Intl.ResolvedDateTimeFormatOptions;
  jest.spyOn(Intl.DateTimeFormat.prototype, 'resolvedOptions').mockReturnValue(zone);
  // The first refresh notices the new zone and reports the full list. That list is now rendered in
  // the new zone, so the second refresh reports only the newest candle.
  for (const close of [41, 42]) {
    await advanceTime();
    await respond([createCandle(40, close)]);
  }
  jest.restoreAllMocks();
  expect(reported).toEqual(['all 30,40', 'all 30,41', 'newest 42']);
});

test('ignores late candles and requests no more of them after a chart’s data feed is closed', async () => {
  const closed = openTestFeed();
  closed.feed.close();
  await closed.respond([createCandle(10)]);
  await closed.advanceTime();
  expect([closed.reported, closed.pendingRequests]).toEqual([[], []]);

  // Here the refresh timer is already running when the feed is closed, so the refresh itself has
  // to stop before it sends a request.
  const loaded = openTestFeed();
  await loaded.respond([createCandle(10)]);
  loaded.feed.close();
  await loaded.advanceTime();
  expect(loaded.pendingRequests).toEqual([]);

  const failed = openTestFeed();
  await failed.respond(null);
  expect(failed.reported).toEqual(['failed']);
});
