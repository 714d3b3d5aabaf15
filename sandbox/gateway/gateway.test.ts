/*
 * Tests the gateway over real HTTP requests and event streams, with one sandbox and one token for
 * all tests. Orders, balances, held prices and the clock therefore carry over from one test to the
 * next, and some tests reset what they need first. `callGateway` sends single requests, while
 * `openStream` turns a streamed response into events that a test reads one at a time.
 */
import { type Sandbox, startSandbox } from '../index';
import { wednesdayNoon } from '../world/wednesdayNoon';

let sandbox: Sandbox;
let token: string;

beforeAll(async () => {
  sandbox = await startSandbox({ held: true, at: wednesdayNoon });
  token = sandbox.control.token().accessToken;
});
afterAll(() => sandbox.close());

const account = '/v4/user/accounts/torvek-demo/7100001';

/**
 * Returns the status with the parsed body and doesn't throw for error statuses, so tests can check
 * rejections in the same way as successes.
 */
async function callGateway(method: string, path: string, body?: unknown) {
  const headers = { authorization: `Bearer ${token}`, 'content-type': 'application/json' };
  const response = await fetch(`${sandbox.url}/api/gateway${path}`, {
    method,
    headers,
    body: body === undefined ? undefined : JSON.stringify(body),
  });
  return { status: response.status, body: await response.json() };
}

const getAccountData = async (path: string) => (await callGateway('GET', account + path)).body;
/** Opens an event stream. `next` waits for the next event. */
async function openStream(path: string) {
  const abort = new AbortController();
  const headers = { authorization: `Bearer ${token}` };
  const response = await fetch(`${sandbox.url}/api/gateway${account}${path}`, { headers, signal: abort.signal });
  // The decoder stream keeps a character intact when its bytes are split between two chunks.
  const reader = response.body!.pipeThrough(new TextDecoderStream()).getReader();
  // Text left over between calls of `next`, because one chunk can contain several events or only
  // part of one. Calls must not overlap, since they share this text and the reader.
  let text = '';
  return {
    async next(): Promise<{ type: string; data: never }> {
      for (;;) {
        // Matches only a complete event, up to its blank line. For a partial event the result is
        // null, and the loop reads another chunk.
        const event = /event: (.*)\ndata: (.*)\n\n/.exec(text);
        if (event) {
          // Removes the event and anything before it, so the next call starts with the following
          // event.
          text = text.slice(event.index + event[0].length);
          return { type: event[1]!, data: JSON.parse(event[2]!) as never };
        }
        const { value, done } = await reader.read();
        // Without this error, a test waiting for an event that never comes would loop forever on
        // an ended stream.
        if (done) throw new Error('The stream has ended');
        text += value;
      }
    },
    close: () => abort.abort(),
  };
}

test('returns instruments by page, ID, category and search phrase', async () => {
  const page = await getAccountData('/instruments/extended?category=EQUITY_US&offset=40&limit=20');
  // Of 45 matches, an offset of 40 leaves 5, although the limit is 20. `count` is the total, not
  // the page size.
  expect([page.offset, page.limit, page.count, page.data.length]).toEqual([40, 20, 45, 5]);
  // The limit leaves room for all three IDs, so the missing row is due to the unknown ID and not
  // to paging.
  const { data } = await getAccountData('/instruments/extended?ids=EURUSD,NOTHING,BTCUSD&offset=0&limit=3');
  expect(data.map((row: { id: string }) => row.id)).toEqual(['EURUSD', 'BTCUSD']);
  expect(data[0]).toMatchObject({ displayPrecision: 5, pipLocation: -4, contractSize: 100_000, fillType: ['FOK'] });
  expect((await getAccountData('/instruments/search?phrase=gold&division=4'))[0]).toMatchObject({
    id: 'XAUUSD',
    name: 'Gold',
  });
  expect((await getAccountData('/instruments?lists=ETF&search=gold&offset=0&limit=20')).count).toBe(1);
});

const text = expect.any(String);
/**
 * Generated prices and times are checked by type only.
 */
const anyNumber = expect.any(Number);
const dealFields = {
  id: text,
  instrument: text,
  direction: text,
  quantity: anyNumber,
  price: anyNumber,
  creationTime: anyNumber,
};
/**
 * `toMatchObject` compares array lengths too, so this requires exactly one price level per side.
 */
const anyPriceLevel = [{ price: anyNumber, liquidity: anyNumber }];

test.each<[path: string, first: object]>([
  ['/instruments?offset=0&limit=1', { id: text, name: text, description: text, icons: [text, text] }],
  ['/instruments/categories', { name: 'CURRENCY' }],
  ['/instruments/lists', { id: 'CURRENCY' }],
  ['/orders?type=PENDING&offset=0&limit=1', { ...dealFields, type: 'STOP', status: 'PENDING', expiryTime: anyNumber }],
  ['/orders?type=HISTORY&offset=0&limit=1', { ...dealFields, status: 'CANCELED', executionTime: anyNumber }],
  ['/trades?offset=0&limit=1', { ...dealFields, swap: anyNumber }],
  [
    '/transactions?offset=0&limit=1&type=STOP_OUT,MARKET_CLOSE',
    {
      ...dealFields,
      type: 'MARKET_CLOSE',
      pricePosition: anyNumber,
      profit: anyNumber,
      commission: 0,
      tradeId: text,
      ref: text,
    },
  ],
  ['/transactions?offset=0&limit=1&type=DEPOSIT', { accountBalance: 25_000, accountBalanceChange: 25_000 }],
  [
    '/prices?instruments=USDJPY&includeDailyChanges=true&includeHomeConversions=true',
    {
      instrument: 'USDJPY',
      timestamp: anyNumber,
      bids: anyPriceLevel,
      offers: anyPriceLevel,
      chartPrice: anyNumber,
      dailyChanges: { change: { pips: anyNumber, percentage: anyNumber, movement: text }, lowPrice: anyNumber },
      homeConversion: { bid: expect.closeTo(0.0067, 2), offerLoss: anyNumber },
    },
  ],
])('returns complete records for the request %s', async (path, first) => {
  const response = await getAccountData(path);
  // Paged routes wrap their rows in `data`, while others, such as the prices, return a plain
  // array.
  expect((response.data ?? response)[0]).toMatchObject(first);
});

test('returns trading hours, a price and working icon URLs for every instrument', async () => {
  type Row = { id: string; marketHours: unknown[]; icons: string[] };
  const { data } = (await getAccountData('/instruments/extended?offset=0&limit=1000')) as { data: Row[] };
  // The entries of `marketHours` belong in pairs, so an empty list or an odd length is wrong.
  // Comparing the offending rows with an empty array shows them when the test fails.
  expect(data.filter(({ marketHours: { length } }) => length === 0 || length % 2 === 1)).toEqual([]);
  const prices: { bids: [{ price: number }]; offers: [{ price: number }] }[] = await getAccountData(
    `/prices?instruments=${data.map(({ id }) => id).join()}`,
  );
  // Comparing with the number of instruments also detects a missing price, not only an offer that
  // isn't above its bid.
  expect(prices.filter(({ bids: [bid], offers: [offer] }) => offer.price > bid.price)).toHaveLength(data.length);
  // Instruments share icons, so the set loads each URL once. The request has no token, as when a
  // browser loads an image.
  for (const icon of new Set(data.flatMap(({ icons }) => icons)))
    expect(await (await fetch(icon)).text()).toMatch(/^<svg/);
});

test("replaces the customer's favourite instruments with the submitted list", async () => {
  expect((await getAccountData('/instruments/favourites')).data.length).toBeGreaterThan(8);
  // XAUUSD comes first to show that the submitted order is kept.
  await callGateway('PUT', `${account}/instruments/favourites`, [{ id: 'XAUUSD' }, { id: 'EURUSD' }]);
  expect(await getAccountData('/instruments/favourites')).toEqual({ data: [{ id: 'XAUUSD' }, { id: 'EURUSD' }] });
});

test('the portfolio stream sends an event when an order is added, filled and becomes a trade', async () => {
  // Holding the price makes the fill predictable: a LONG order is filled at the offer, 1.08527.
  sandbox.control.prices({ hold: [{ instrument: 'EURUSD', bid: 1.08512, offer: 1.08527 }] });
  // Both streams must be open before the order is placed, or its events could be missed.
  const portfolioStream = await openStream('/portfolio/stream');
  const accountUpdates = await openStream('/updates');
  // The first update contains the whole account, including the balance. It has to be read now, as
  // the starting point for the margin comparison.
  const before = (await accountUpdates.next()).data as { balance: number; margin: { marginUsed: number } };
  const request = { instrument: 'EURUSD', orderType: 'MARKET', quantity: 0.5, direction: 'LONG', fillType: 'FOK' };
  const { marginRequired } = (await callGateway('POST', `${account}/orders/preview`, request)).body;
  const order = await callGateway('POST', `${account}/orders`, { ...request, executionMode: 'MARKET' });
  expect(order).toEqual({ status: 200, body: { id: expect.any(String), transactionId: expect.any(String) } });

  // The array evaluates its awaits one after another, so the events are in the order of their
  // arrival.
  const events = [
    await portfolioStream.next(),
    await portfolioStream.next(),
    await portfolioStream.next(),
    await portfolioStream.next(),
  ];
  expect(events).toMatchObject([
    { type: 'OrderAdd', data: { id: order.body.id, type: 'MARKET' } },
    { type: 'OrderDelete', data: { id: order.body.id, status: 'FILLED' } },
    { type: 'TradeAdd', data: { direction: 'LONG', quantity: 0.5, price: 1.08527 } },
    {
      type: 'TransactionAdd',
      data: { type: 'MARKET_OPEN', id: order.body.transactionId, executionTime: expect.any(Number) },
    },
  ]);
  const after = (await accountUpdates.next()).data as typeof before;
  // The preview must predict the real increase in margin, to within half a cent.
  expect(after.margin.marginUsed).toBeCloseTo(before.margin.marginUsed + marginRequired, 2);
  // Later updates contain only what changed, and opening a trade leaves the balance as it was.
  expect(after).not.toHaveProperty('balance');
  sandbox.control.balance({ account: '7100001', balance: 5000 });
  expect((await accountUpdates.next()).data).toMatchObject({ balance: 5000 });
  portfolioStream.close();
  accountUpdates.close();
});

test('sends stream events when a trade is partially or fully closed', async () => {
  const order = { instrument: 'GBPUSD', orderType: 'MARKET', quantity: 0.3, direction: 'LONG' };
  // The previous test left the account with a balance of 5000.
  sandbox.control.balance({ account: '7100001', balance: 25_000 });
  await callGateway('POST', `${account}/orders`, order);
  // The list starts with the newest trade, so a limit of 1 returns the one just opened.
  const [{ id }] = await getAccountData('/trades?offset=0&limit=1');
  // Opened after the order, so the events of the opening don't appear in this stream.
  const portfolioStream = await openStream('/portfolio/stream');
  await callGateway('PUT', `${account}/trades/${id}`, { takeProfit: 2, stopLoss: 0 });
  await callGateway('DELETE', `${account}/trades/${id}`, { quantity: 0.1 });
  // In floating point, 0.3 - 0.1 is 0.19999999999999998, so this exact comparison fails unless the
  // remaining quantity is rounded.
  expect(await getAccountData(`/trades/${id}`)).toMatchObject({ quantity: 0.2, takeProfit: 2 });
  await callGateway('DELETE', `${account}/trades/${id}`, { quantity: 0.2 });
  // Partially closing the trade sends just a transaction. Closing the rest sends the removal of
  // the trade first and then the transaction. Changing the levels sent nothing before these
  // events.
  expect([await portfolioStream.next(), await portfolioStream.next(), await portfolioStream.next()]).toMatchObject([
    { type: 'TransactionAdd', data: { type: 'MARKET_CLOSE', tradeId: id, quantity: 0.1 } },
    { type: 'TradeDelete', data: { id } },
    { type: 'TransactionAdd', data: { type: 'MARKET_CLOSE', tradeId: id, quantity: 0.2 } },
  ]);
  expect(await callGateway('DELETE', `${account}/trades/${id}`)).toEqual({
    status: 400,
    body: { message: 'POSITION_CLOSED' },
  });
  portfolioStream.close();
});

test('starts a price stream with the latest prices, even for closed markets', async () => {
  const stream = await openStream('/prices/stream?instruments=GBPUSD,JP225JPY&includeHomeConversions=true');
  // The first message covers each requested instrument, including JP225JPY, whose market is
  // closed.
  const first = (await stream.next()).data as { instrument: string; timestamp: number }[];
  expect(first.map(({ instrument }) => instrument)).toEqual(['GBPUSD', 'JP225JPY']);
  await sandbox.control.clock({ forward: 300 });
  const [next] = (await stream.next()).data as typeof first;
  expect(next!.instrument).toBe('GBPUSD');
  expect(next!.timestamp).toBeGreaterThan(first[0]!.timestamp);

  sandbox.control.prices({ tickMs: 10 });
  await sandbox.control.clock({ forward: 1000 });
  let messages = 0;
  // Reads until a message is at most 10 ms behind the sandbox clock. At one tick per 10 ms, a
  // second gives about 100 messages, so more than 80 must arrive.
  for (let last = 0; last < sandbox.clock.now() - 10; messages++)
    last = ((await stream.next()).data as typeof first)[0]!.timestamp;
  expect(messages).toBeGreaterThan(80);
  // Without this, the fast ticks would continue in the following tests.
  sandbox.control.prices({ tickMs: null });
  stream.close();
});

test('continues to stream prices after the clock jumps back', async () => {
  const stream = await openStream('/prices/stream?instruments=GBPUSD');
  await stream.next();
  // Jumps back ten minutes and then runs for one second. The initial message has already been
  // read, so the next one must come from after the jump.
  await sandbox.control.clock({ at: sandbox.clock.now() - 600_000, forward: 1000 });
  expect((await stream.next()).data).toMatchObject([{ instrument: 'GBPUSD' }]);
  stream.close();
});

// The null `takeProfit` is valid and gets as far as the trade lookup, hence 404 and not 400. The
// quantity "1" is a string and fails validation.
test.each([
  ['POST', '/orders', { instrument: 'EURUSD', orderType: 'MARKET', quantity: 49, direction: 'LONG' }, 400, 'NO_MONEY'],
  ['POST', '/orders', { instrument: 'EURUSD', quantity: '1' }, 400, 'INVALID_REQUEST'],
  ['DELETE', '/orders/1', {}, 404, 'There is no order 1'],
  ['PUT', '/trades/1', { takeProfit: null }, 404, 'There is no trade 1'],
  ['GET', '/trades/1', undefined, 404, 'There is no open trade 1'],
])(
  'rejects the invalid request "%s %s" with the body %j (status %d, message "%s")',
  async (method, path, body, status, message) => {
    expect(await callGateway(method, account + path, body)).toEqual({ status, body: { message } });
  },
);

test('returns 404 for an account on another server', async () => {
  // The account number is the same as in the other tests, so only the server part of the path can
  // cause the 404.
  expect((await callGateway('GET', '/v4/user/accounts/kj/7100001/trades')).status).toBe(404);
});
