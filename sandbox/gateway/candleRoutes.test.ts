/*
 * Requests candles over HTTP from a sandbox with a fixed start time and compares them across
 * sizes, with the price route and with earlier responses. Each test calls `startCandleTest`, which
 * stores a new sandbox in the shared variable. The hook closes that sandbox after the test, so no
 * clock or price change carries over.
 */
import { type Candle } from '../broker/candleHistory';
import { type Sandbox, startSandbox } from '../index';

let sandbox: Sandbox;
afterEach(() => sandbox.close());

/**
 * Lies in the year 2255, so a countback to this time ends at the newest candle.
 */
const FAR_FUTURE = 9e12;
const HOUR_MS = 3_600_000;

/**
 * The options come last and so replace the defaults. At 14:23:10 the current minute, five-minute,
 * quarter-hour and hour are all unfinished.
 */
async function startCandleTest(options: Parameters<typeof startSandbox>[0] = {}) {
  sandbox = await startSandbox({ held: true, at: Date.UTC(2026, 4, 5, 14, 23, 10), ...options });
  const headers = { authorization: `Bearer ${sandbox.control.token().accessToken}` };
  const callGateway = async (path: string) => {
    const response = await sandbox.fetch(`${sandbox.url}/api/gateway/v4/user/accounts/torvek-demo/7100001${path}`, {
      headers,
    });
    return { status: response.status, body: await response.json() };
  };
  const getCandles = async (symbol: string, granularity: string, span = `from=0&to=${FAR_FUTURE}&countback=4`) =>
    (await callGateway(`/candles/${symbol}?granularity=${granularity}&${span}`)).body.data as Candle[];
  return { callGateway, getCandles };
}

test("calculates a candle's opening and closing price from its first and last minute", async () => {
  const { getCandles } = await startCandleTest();
  // The last candle began at 14:00 and is unfinished. The one before it, from 13:00, has all 60
  // minutes.
  const hour = (await getCandles('EURUSD', 'H1')).at(-2)!;
  // Without a countback the route uses `from`. Ending 1 ms early keeps out the minute that starts
  // the next hour.
  const minutes = await getCandles('EURUSD', 'M1', `from=${hour.time}&to=${hour.time + HOUR_MS - 1}`);
  expect(minutes).toHaveLength(60);
  expect([hour.open, hour.close]).toEqual([minutes[0]!.open, minutes.at(-1)!.close]);
  expect(hour.time % HOUR_MS).toBe(0);
  for (const { open, high, low, close } of minutes) {
    expect(high).toBeGreaterThanOrEqual(Math.max(open, close));
    expect(low).toBeLessThanOrEqual(Math.min(open, close));
  }
});

test('applies a manually set price only to the current candle of each size', async () => {
  const { callGateway, getCandles } = await startCandleTest();
  const sizes = ['M1', 'M5', 'M15', 'H1', 'H4', 'D1'];
  const getAllCandles = (symbol = 'EURUSD') => Promise.all(sizes.map((size) => getCandles(symbol, size)));
  const before = await getAllCandles();
  const crossesBefore = await getAllCandles('EURGBP');
  sandbox.control.prices({ hold: [{ instrument: 'EURUSD', bid: 1.0851, offer: 1.0853 }] });
  const after = await getAllCandles();
  // The closing price is the middle of bid and offer: (1.0851 + 1.0853) / 2 = 1.0852.
  expect(after.map((rows) => rows.at(-1)!.close)).toEqual(sizes.map(() => 1.0852));
  expect(after.map((rows) => rows.slice(0, -1))).toEqual(before.map((rows) => rows.slice(0, -1)));
  expect((await getAllCandles('EURGBP')).map((rows) => rows.slice(0, -1))).toEqual(
    crossesBefore.map((rows) => rows.slice(0, -1)),
  );

  sandbox.control.prices({ release: true });
  const released = await getAllCandles();
  // The held price stays part of the current candle, so after the release its low can fall but not
  // rise.
  released.forEach((rows, index) => expect(rows.at(-1)!.low).toBeLessThanOrEqual(after[index]!.at(-1)!.low));
  const [price] = (await callGateway('/prices?instruments=EURUSD&includeDailyChanges=true')).body;
  // `sizes` ends with D1, so this is today's candle, which must match the daily range of the price
  // route.
  const { close, low, high } = released.at(-1)!.at(-1)!;
  expect([close, low, high]).toEqual([price.chartPrice, price.dailyChanges.lowPrice, price.dailyChanges.highPrice]);
});

test('adds no candles to the price history while the markets are closed', async () => {
  const { getCandles } = await startCandleTest({ scene: 'market-closed' });
  const before = await getCandles('EURUSD', 'M5');
  await sandbox.control.clock({ forward: HOUR_MS / 2 });
  expect(await getCandles('EURUSD', 'M5')).toEqual(before);
  // The clock moved by only half an hour, so most of this gap existed before the test began.
  expect(sandbox.clock.now() - before.at(-1)!.time).toBeGreaterThan(2 * HOUR_MS);
});

test.each([
  ['/candles/NOTHING?granularity=M1&from=0&to=1', 404],
  ['/candles/EURUSD?granularity=M2&from=0&to=1', 400],
  ['/candles/EURUSD?granularity=M1&from=0', 400],
  ['/candles/EURUSD?granularity=M1&from=0&to=soon', 400],
  ['/candles/EURUSD?granularity=M1&from=2&to=1', 400],
  [`/candles/EURUSD?granularity=M1&from=0&to=${FAR_FUTURE}&countback=-1`, 400],
])('responds to the invalid candle request %s with status %i', async (path, status) => {
  const { callGateway } = await startCandleTest();
  expect((await callGateway(path)).status).toBe(status);
});
