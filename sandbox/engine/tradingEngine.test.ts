/*
 * Tests the engine's routes and the journal behind them, with the clock held so that time stands
 * still unless a test moves it. The journal tests build a world of their own and call the broker's
 * functions synchronously, then compare the entries written since the setup. The others start a
 * whole sandbox and send requests with a token, as a client would.
 */
import { type Sandbox, type SandboxOptions, startSandbox } from '../../sandbox';
import { type AccountBooks } from '../broker/accountBooks';
import { getBroker } from '../broker/broker';
import { enginePaths, type EngineTransaction, TransactionReason, TransactionType } from '../broker/engineApi';
import { closeTrade, cancelOrder, modifyTrade, placeOrder } from '../broker/tradingRequests';
import { World } from '../world/world';

const startTime = Date.UTC(2025, 0, 7, 14);
const DAY_MS = 86_400_000;
const practiceAccountId = '101-004-7000001-001';
const liveAccountId = '001-004-7000001-001';

const openSandboxes: Sandbox[] = [];
// `splice(0)` empties the list while handing over its sandboxes, so the next test doesn't close
// them again.
afterEach(() => Promise.all(openSandboxes.splice(0).map((sandbox) => sandbox.close())));

type EngineRequestOptions = { side?: 'practice' | 'trade'; token?: string; [name: string]: string | undefined };

async function start(options: SandboxOptions = {}) {
  const sandbox = await startSandbox({ at: startTime, held: true, ...options });
  openSandboxes.push(sandbox);
  const { accessToken } = sandbox.control.token();
  const callEngine = async (
    call: keyof typeof enginePaths,
    { side = 'practice', token = accessToken, ...named }: EngineRequestOptions = {},
  ) => {
    // Fills each `:name` in the path. `named` comes last so that a test can ask for another
    // account than the practice one. A parameter left out would end up in the path as the text
    // 'undefined'.
    const path = enginePaths[call].replace(
      /:(\w+)/g,
      (_, name: string) => ({ accountID: practiceAccountId, ...named })[name]!,
    );
    const query = named.id === undefined ? '' : `?id=${named.id}`;
    const response = await sandbox.fetch(`${sandbox.url}/api/engine/${side}${path}${query}`, {
      headers: { authorization: `Bearer ${token}` },
    });
    return { status: response.status, body: await response.json() };
  };
  return { ...sandbox, callEngine };
}

/** Sets up "Practice MARL" without trades and orders, with 10,000 dollars and a fixed EUR/USD price. */
function createEmptyTradingAccount() {
  const world = new World({ at: startTime, held: true });
  const broker = getBroker(world);
  const books = broker.allBooks.find(({ account }) => account.id === practiceAccountId)!;
  // Loops over copies, so that removals from the lists can't make it skip entries. The balance is
  // set only after this, because closing a trade books its result.
  for (const { id } of books.trades.slice()) closeTrade(books, id);
  for (const { id } of books.pending.slice()) cancelOrder(books, id);
  broker.setBalance({ account: practiceAccountId, balance: 10_000 });
  broker.market.hold('EURUSD', { bid: 1.1, offer: 1.1002 });
  // Counted last, so that entries written by the setup stay out of what the test sees.
  const before = books.journal!.entries.length;
  return { world, broker, books, getNewEntries: () => books.journal!.entries.slice(before) };
}

/**
 * Quantities are in lots: 0.1 is 10,000 units of EUR/USD. `more` comes last so that it can replace
 * the market order type.
 */
const order = (books: AccountBooks, direction: 'LONG' | 'SHORT', quantity: number, more = {}) =>
  placeOrder(books, { instrument: 'EURUSD', orderType: 'MARKET', direction, quantity, ...more });

test("records each step of a trade in the account's journal", () => {
  const { world, broker, books, getNewEntries } = createEmptyTradingAccount();
  order(books, 'LONG', 0.1);
  order(books, 'SHORT', 0.2);
  const [long, short] = books.trades.map(({ id }) => id);
  // Nothing is awaited in this test, so no timer can fire. The night's financing expected below
  // has to be booked within these calls, and before the trade is closed.
  world.clock.set(startTime + DAY_MS);
  broker.market.hold('EURUSD', { bid: 1.1015, offer: 1.1017 });
  closeTrade(books, long!);
  const { OrderFill, DailyFinancing } = TransactionType;
  // Half the spread is 0.0001, which costs 2 dollars on 20,000 units and 1 on 10,000. The night
  // books -0.95 and 0.43 in a single entry of -0.52, leaving 9,999.48. The long trade then gains
  // 0.0013 on 10,000 units, 13 dollars, which makes 10,012.48. Its `pl` leaves out the financing,
  // which is already in the balance.
  expect(getNewEntries()).toMatchObject([
    {
      type: OrderFill,
      reason: TransactionReason.MarketOrder,
      units: '10000',
      price: '1.1002',
      accountBalance: '10000',
    },
    { type: OrderFill, units: '-20000', price: '1.1', pl: '0', halfSpreadCost: '2' },
    {
      type: DailyFinancing,
      financing: '-0.52',
      accountBalance: '9999.48',
      positionFinancings: [
        {
          instrument: 'EUR_USD',
          financing: '-0.52',
          openTradeFinancings: [
            { tradeID: long, financing: '-0.95' },
            { tradeID: short, financing: '0.43' },
          ],
        },
      ],
    },
    {
      type: OrderFill,
      reason: TransactionReason.MarketOrderTradeClose,
      tradeID: long,
      units: '-10000',
      price: '1.1015',
      pl: '13',
      halfSpreadCost: '1',
      commission: '0',
      accountBalance: '10012.48',
    },
  ]);
  // This world isn't among the open sandboxes, so `afterEach` doesn't reach it and its planned
  // tasks are dropped here.
  world.clock.stop();
});

test("records orders, payments and dividends in the account's journal", () => {
  const { world, broker, books, getNewEntries } = createEmptyTradingAccount();
  const pending = { orderType: 'LIMIT', price: 1.09, takeProfit: 1.12 };
  const filled = order(books, 'LONG', 0.1, pending).id;
  cancelOrder(books, order(books, 'LONG', 0.1, { ...pending, orderType: 'STOP', price: 1.11 }).id);
  const unpaid = order(books, 'LONG', 2, { ...pending, price: 1.08 }).id;
  // 40 lots are 4,000,000 units, below the maximum of 5,000,000, so the order fails for lack of
  // money and not for its size. It leaves no entry in the journal.
  expect(() => order(books, 'LONG', 40)).toThrow('NO_MONEY');
  // The offer of 1.0897 reaches the limit of 1.09 but not the one of 1.08, and the fill gets the
  // better price.
  broker.changePrices({ hold: [{ instrument: 'EURUSD', bid: 1.0895, offer: 1.0897 }] });
  const trade = books.trades[0]!.id;
  modifyTrade(books, trade, { takeProfit: 1.12, stopLoss: 1.05 });
  // Leaving out the take profit removes it, which the journal records as a cancellation of its
  // entry. The unchanged stop loss adds no entry.
  modifyTrade(books, trade, { stopLoss: 1.05 });
  books.changeBalance('WITHDRAWAL', -9000, 'Bank transfer');
  books.changeBalance('DIVIDEND', 12.4, 'AAPL_CFD.US');
  // 10,000 - 9,000 + 12.4 leaves 1,012.4 dollars before the open trade's loss. The offer now
  // reaches the limit of 1.08, but that money can't carry 200,000 units, so the order is rejected
  // instead of filled.
  broker.changePrices({ hold: [{ instrument: 'EURUSD', bid: 1.0795, offer: 1.0797 }] });

  const type = TransactionType;
  const entries = getNewEntries();
  expect(entries.map((entry) => [entry.type, entry.orderID ?? entry.tradeID ?? entry.amount])).toEqual([
    [type.LimitOrder, filled],
    [type.StopOrder, expect.any(String)],
    [type.OrderCancel, entries[1]!.orderID],
    [type.LimitOrder, unpaid],
    [type.OrderFill, filled],
    [type.TakeProfitOrder, trade],
    [type.StopLossOrder, trade],
    [type.OrderCancel, entries[5]!.id],
    [type.TransferFunds, '-9000'],
    [type.DividendAdjustment, undefined],
    [type.LimitOrderReject, unpaid],
  ]);
  expect(entries[9]).toMatchObject({ instrument: 'AAPL.US_USD', dividendAdjustment: '12.4' });
  expect(entries[4]).toMatchObject({ reason: TransactionReason.LimitOrder, price: '1.0897' });
  expect(entries.findLast(({ accountBalance }) => accountBalance)?.accountBalance).toBe(String(books.balance));
  world.clock.stop();
});

test('serves practice and live accounts under separate URLs', async () => {
  const { callEngine } = await start();
  const last = Number((await callEngine('summary')).body.lastTransactionID);
  // The given id itself is not returned: `last - 2` brings the two entries after it, and `last` an
  // empty list instead of an error.
  const { transactions } = (await callEngine('transactions', { id: String(last - 2) })).body;
  expect(transactions.map(({ id }: EngineTransaction) => Number(id))).toEqual([last - 1, last]);
  expect((await callEngine('transactions', { id: String(last) })).body.transactions).toEqual([]);
  expect((await callEngine('accounts', { side: 'trade' })).body.accounts).toEqual([
    { id: liveAccountId, tags: [expect.any(String)] },
  ]);

  // In order: no id, an id that isn't whole, the practice account at the live address, an account
  // the engine doesn't keep, the sandbox's own name instead of EUR_USD, and an invalid token.
  const rejections = [
    await callEngine('transactions'),
    await callEngine('transactions', { id: '1.5' }),
    await callEngine('summary', { side: 'trade' }),
    await callEngine('summary', { accountID: '7100001' }),
    await callEngine('instrumentInfo', { instrument: 'EURUSD' }),
    await callEngine('summary', { token: 'old' }),
  ];
  expect(rejections.map(({ status }) => status)).toEqual([400, 400, 404, 404, 404, 401]);
  for (const { body } of rejections) expect(body.message).toMatch(/\w/);
});

test('returns trade sizes in units instead of lots', async () => {
  const { callEngine, control } = await start();
  control.prices({
    hold: [
      { instrument: 'EURUSD', bid: 1.1, offer: 1.1002 },
      { instrument: 'AAPL_CFD.US', bid: 200, offer: 200.1 },
    ],
  });
  const { instruments } = (await callEngine('instruments')).body;
  const findInstrument = (name: string) => instruments.find((instrument: { name: string }) => instrument.name === name);
  expect(findInstrument('EUR_USD')).toMatchObject({
    displayName: 'EUR/USD',
    minimumTradeSize: '1000',
    maximumOrderUnits: '5000000',
    marginRate: '0.0333',
    minimumTrailingStopDistance: '0.0005',
    maximumTrailingStopDistance: '1',
    guaranteedStopLossOrderExecutionPremium: '0.00005',
    guaranteedStopLossOrderLevelRestriction: { volume: '1000000', priceRange: '0.0025' },
  });
  expect(findInstrument('AAPL.US_USD').commission).toMatchObject({ unitsTraded: '100', minimumCommission: '0' });
  expect(
    [findInstrument('US500_USD'), findInstrument('UKOIL_USD'), findInstrument('XAU_USD')].map(
      ({ displayName }) => displayName,
    ),
  ).toEqual(['US 500', 'UK Oil', 'Gold']);
  // Instruments are looked up by engine name and the first match wins, so a duplicate name would
  // hide an instrument.
  expect(new Set(instruments.map((instrument: { name: string }) => instrument.name)).size).toBe(instruments.length);

  const { extendedInfo } = (await callEngine('instrumentInfo', { instrument: 'EUR_USD' })).body;
  const { homeCurrency, units } = extendedInfo.financingData.estimatedDailyFinancingCost;
  expect([units, Number(homeCurrency.longAmount).toFixed(3), Number(homeCurrency.shortAmount).toFixed(3)]).toEqual([
    '100000',
    '-9.472',
    '2.139',
  ]);
});

test('numbers the transactions in a long account history consecutively', async () => {
  const { callEngine } = await start({ scene: 'long-history' });
  const { transactions } = (await callEngine('transactions', { id: '0' })).body;
  expect(transactions.length).toBeGreaterThan(600);
  // The transactions route uses an id as a position in the journal, so a gap or a different first
  // number would make it return the wrong entries.
  expect(transactions.map(({ id }: EngineTransaction) => Number(id))).toEqual(
    transactions.map((_: unknown, index: number) => index + 1),
  );
  const kinds = new Set(transactions.slice(-500).map(({ type }: EngineTransaction) => type));
  expect(kinds.size).toBeGreaterThan(20);
});
