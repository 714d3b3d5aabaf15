import { type Candle, type ChartCandleRequest } from '../src/trading/chart-news-calendar/chart/messages/ChartMessage';
import { type App } from './app';
import { openCandleFeed } from './candleFeed';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const createCandle = (time: number, close = time): Candle => ({ time, open: 1, high: 9, low: 1, close });

/** The app around the page: `answer` settles the oldest request that waits. */
function openTestFeed() {
  const waiting: { request: ChartCandleRequest; resolve: (answer: unknown) => void }[] = [];
  const ask = (_: string, request: ChartCandleRequest) => new Promise((resolve) => waiting.push({ request, resolve }));
  const seen: string[] = [];
  const write = (name: string) => (candles: Candle[]) =>
    seen.push(`${name} ${candles.map(({ close }) => close).join()}`);
  const feed = openCandleFeed({ ask } as unknown as App, 'EURUSD', 'H1', {
    onCandlesReplaced: write('all'),
    onLatestCandles: write('newest'),
    onFailure: () => seen.push('failed'),
  });
  const answer = async (candles: Candle[] | null) => {
    const { request, resolve } = waiting.shift()!;
    resolve(candles && { payload: candles });
    await jest.advanceTimersByTimeAsync(0);
    return request;
  };
  return { feed, answer, seen, waiting, pass: () => jest.advanceTimersByTimeAsync(1000) };
}

test('candles are kept live, older ones are added, and a gap is filled', async () => {
  const { feed, answer, seen, waiting, pass } = openTestFeed();
  expect(await answer([createCandle(30), createCandle(40)])).toMatchObject({ chartFrom: 0, chartCountBack: 300 });
  await pass();
  expect(await answer([createCandle(40, 41), createCandle(50)])).toEqual({
    chartFrom: 40,
    chartTo: expect.any(Number),
    chartSymbol: 'EURUSD',
    chartInterval: 'H1',
  });
  feed.loadOlder();
  feed.loadOlder();
  expect(waiting).toHaveLength(1);
  expect(await answer([createCandle(10), createCandle(20)])).toMatchObject({ chartTo: 29, chartCountBack: 300 });
  await pass();
  // A refresh that fails changes nothing, and the next one comes all the same.
  await answer(null);
  await pass();
  await answer([createCandle(90)]);
  expect(seen).toEqual(['all 30,40', 'newest 41,50', 'all 10,20,30,41,50', 'all 90']);
  feed.loadOlder();
  await answer([]);
  feed.loadOlder();
  expect(waiting).toHaveLength(0);
});

test('in another time zone all candles are drawn anew', async () => {
  const { answer, seen, pass } = openTestFeed();
  await answer([createCandle(30), createCandle(40)]);
  const zone = { timeZone: 'America/New_York' } as Intl.ResolvedDateTimeFormatOptions;
  jest.spyOn(Intl.DateTimeFormat.prototype, 'resolvedOptions').mockReturnValue(zone);
  for (const close of [41, 42]) {
    await pass();
    await answer([createCandle(40, close)]);
  }
  jest.restoreAllMocks();
  expect(seen).toEqual(['all 30,40', 'all 30,41', 'newest 42']);
});

test('late answers are dropped, and a first one that fails is told', async () => {
  const closed = openTestFeed();
  closed.feed.close();
  await closed.answer([createCandle(10)]);
  await closed.pass();
  expect([closed.seen, closed.waiting]).toEqual([[], []]);

  const failed = openTestFeed();
  await failed.answer(null);
  expect(failed.seen).toEqual(['failed']);
});
