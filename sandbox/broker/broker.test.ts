import { World, type SceneOptions } from '../world/world';
import { type AccountBooks, NotFoundError } from './accountBooks';
import { getBroker } from './broker';
import { round, roundMoney } from './money';
import { type OrderRequest } from './records';
import { cancelOrder, closeTrade, modifyOrder, modifyTrade, placeOrder, previewMargin } from './tradingRequests';
import { getAccountSummary } from './summary';
import { chargeFinancing } from './processAccountTick';
import { ApiError } from '../world/apiError';
import { wednesdayNoon } from '../world/wednesdayNoon';

const startedWorlds: World[] = [];

function startWorld(options: SceneOptions = {}) {
  const world = new World({ held: true, at: wednesdayNoon, ...options });
  startedWorlds.push(world);
  const broker = getBroker(world);
  const findBooks = (name: string) => broker.allBooks.find(({ account }) => account.displayName === name)!;
  return { world, broker, market: broker.market, findBooks };
}

afterEach(() => {
  for (const world of startedWorlds.splice(0)) world.clock.stop();
});

const buy = (instrument: string, quantity: number, more = {}) => {
  return { instrument, orderType: 'MARKET', direction: 'LONG' as const, quantity, ...more };
};

function expectBooksToBalance(books: AccountBooks) {
  const { currency } = books.account;
  const transactionSum = books.transactions.reduce((sum, { amount }) => sum + amount, 0);
  expect(roundMoney(transactionSum, currency)).toBe(books.balance);
  if (books.isSpot) return;
  // The amounts shown to the customer also have to add up to the balance.
  const visibleSum = books.transactions.reduce(
    (sum, row) => sum + ('profit' in row ? row.profit - row.commission : row.accountBalanceChange),
    0,
  );
  expect(roundMoney(visibleSum, currency)).toBe(books.balance);
}

test('credits the exact profit when a trade reaches its take profit price', () => {
  const { market, findBooks, world } = startWorld();
  const books = findBooks('Practice EUR');
  market.hold('EURUSD', { bid: 1.08512, offer: 1.08527, conversion: 0.92 });
  const before = getAccountSummary(books);
  const order = buy('EURUSD', 0.5, { takeProfit: 1.0875 });
  const margin = previewMargin(books, order);
  expect(margin).toBe(roundMoney(0.5 * 108_527 * 0.92 * 0.0333, 'EUR'));
  placeOrder(books, order);
  const after = getAccountSummary(books);
  expect(round(after.margin!.marginUsed - before.margin!.marginUsed, 2)).toBe(margin);

  market.hold('EURUSD', { bid: 1.0876, offer: 1.08775, conversion: 0.92 });
  world.clock.forward(1000);
  const closed = books.transactions.at(-1)!;
  expect(closed).toMatchObject({ type: 'TAKE_PROFIT', direction: 'SHORT', price: 1.0876, profit: 107.18 });
  expect(round(books.balance - before.balance, 2)).toBe(107.18);
});

test('fills a pending order when the market reaches its price', () => {
  const { market, findBooks, world } = startWorld();
  const books = findBooks('Live USD');
  market.hold('AUDUSD', { bid: 0.65, offer: 0.6502 });
  const pending = { ...buy('AUDUSD', 0.1), orderType: 'LIMIT', price: 0.645 };
  const filled = placeOrder(books, { ...pending, stopLoss: 0.6 }).id;
  const expired = placeOrder(books, { ...pending, price: 0.64, expiryTime: world.clock.now() + 60_000 }).id;
  market.hold('AUDUSD', { bid: 0.6445, offer: 0.6447 });
  world.clock.forward(61_000);
  const statusOf = (id: string) => books.history.find((order) => order.id === id)?.status;
  expect([statusOf(filled), statusOf(expired)]).toEqual(['FILLED', 'EXPIRED']);
  expect(books.trades.at(-1)).toMatchObject({ instrument: 'AUDUSD', price: 0.6447, stopLoss: 0.6 });
});

test('closes a losing trade before the account runs out of money', () => {
  const { market, findBooks, world } = startWorld();
  const books = findBooks('Live USD');
  for (const { id } of books.trades.slice()) closeTrade(books, id);
  market.hold('GBPUSD', { bid: 1.3, offer: 1.3001 });
  placeOrder(books, buy('GBPUSD', 2));
  expect(() => placeOrder(books, buy('GBPUSD', 2))).toThrow('NO_MONEY');
  market.hold('GBPUSD', { bid: 1.27, offer: 1.2701 });
  expect(getAccountSummary(books).margin!.marginCall).toBe('CLOSEOUT');
  world.clock.forward(1000);
  expect(books.transactions.at(-1)!.type).toBe('STOP_OUT');
  expect(books.trades).toEqual([]);
  expectBooksToBalance(books);
});

test.each<[string, string, OrderRequest]>([
  ['MARKET_CLOSED', 'Practice USD', buy('JP225JPY', 1)],
  ['ACCOUNT_CLOSE_ONLY', 'Live EUR, close only', buy('EURUSD', 0.1)],
  ['ERROR_TRADING_DISABLED', 'Practice GBP, disabled', buy('EURUSD', 0.1)],
  ['INVALID_ORDER_TYPE', 'Practice USD', { ...buy('EURUSD', 0.1), orderType: 'ENTRY' }],
  ['INVALID_FILL', 'Practice USD', buy('EURUSD', 0.1, { fillType: 'RETURN' })],
  ['INVALID_REQUEST', 'Practice SGD', buy('AAPL_CFD.US', 1)],
  ['INVALID_EXPIRATION', 'Practice USD', { ...buy('EURUSD', 0.1), orderType: 'LIMIT', price: 1, expiryTime: 1 }],
  ['INVALID_VOLUME', 'Practice USD', buy('EURUSD', 0)],
  ['INVALID_STOPS', 'Practice USD', buy('EURUSD', 0.1, { stopLoss: 2 })],
  ['ONLY_CLOSE', 'Practice USD', buy('PHIA_CFD.NL', 1)],
  ['ONLY_LONG', 'Practice USD', { ...buy('EDP_CFD.PT', 1), direction: 'SHORT' }],
  ['REQUEST_REJECTED', 'Practice USD', buy('AAVEUSD', 251)],
  ['NO_MONEY', 'Practice Crypto', buy('BTCUSD', 5)],
  ['ONLY_LONG', 'Practice Crypto', { ...buy('BTCUSD', 5), direction: 'SHORT' }],
])('rejects an order with the error %s in the account "%s"', (code, name, order) => {
  const books = startWorld().findBooks(name);
  const before = books.transactions.length;
  expect(() => placeOrder(books, order)).toThrow(code);
  expect(books.transactions).toHaveLength(before);
});

test('lets customers close trades while new orders are restricted', () => {
  const { broker, findBooks } = startWorld();
  const books = findBooks('Practice USD');
  placeOrder(books, buy('AAPL_CFD.US', 1));
  const restrict = (...types: string[]) => broker.setRestrictions({ account: books.account.id, types });
  const order = (id: string) => () => placeOrder(books, buy(id, 1));

  restrict('CONDITIONALSHARECFDS');
  expect(order('AAPL_CFD.US')).toThrow('ACCOUNT_CONDITIONAL_US_SHARES');
  expect(order('SAP_CFD.DE')).not.toThrow();
  restrict('CONDITIONALSHARECFDSALL');
  expect(order('SAP_CFD.DE')).toThrow('ACCOUNT_CONDITIONAL_ALL_SHARES');
  expect(order('EURUSD')).not.toThrow();
  restrict('CLOSEONLY');
  expect(order('EURUSD')).toThrow('ACCOUNT_CLOSE_ONLY');
  expect(books.account.closeOnly).toBe(false);
  const trade = books.getTrades('AAPL_CFD.US').at(-1)!;
  modifyTrade(books, trade.id, { takeProfit: trade.price * 2 });
  expect(closeTrade(books, trade.id).id).toBe(trade.id);
  expect(() => restrict('PARTIES')).toThrow('PARTIES');
  restrict();
  expect(order('AAPL_CFD.US')).not.toThrow();
});

test('prevents customers from selling coins that are reserved for a pending order', () => {
  const { market, findBooks } = startWorld();
  const books = findBooks('Practice Crypto');
  market.hold('SOLUSD', { bid: 150, offer: 150.2 });
  const cash = books.balance;
  const order = placeOrder(books, buy('SOLUSD', 120)).id;
  const fills = books.transactions.filter((row) => 'orderId' in row && row.orderId === order);
  expect(fills.map((fill) => 'quantity' in fill && fill.quantity)).toEqual([100, 20]);
  const paid = 100 * 150.2 + 20 * 150.27;
  expect(round(cash - books.balance, 2)).toBe(round(paid + 37.55 + 7.51, 2));
  placeOrder(books, { ...buy('SOLUSD', 100), orderType: 'LIMIT', direction: 'SHORT', price: 200 });
  expect(() => placeOrder(books, { ...buy('SOLUSD', 30), direction: 'SHORT' })).toThrow('ONLY_LONG');
  placeOrder(books, { ...buy('SOLUSD', 20), direction: 'SHORT' });
  expect(books.trades.find(({ instrument }) => instrument === 'SOLUSD')!.quantity).toBe(100);
  expectBooksToBalance(books);
});

test('rejects a stop order for coins if the available cash no longer covers it', () => {
  const { market, findBooks, world } = startWorld();
  const books = findBooks('Practice Crypto');
  market.hold('SOLUSD', { bid: 150, offer: 150.2 });
  placeOrder(books, buy('SOLUSD', 1, { takeProfit: 180 }));
  books.changeBalance('WITHDRAWAL', 16_500 - getAccountSummary(books).spot!.freeEquity, 'Bank transfer');
  const stop = placeOrder(books, { ...buy('SOLUSD', 100), orderType: 'STOP', price: 160 }).id;
  market.hold('SOLUSD', { bid: 190, offer: 190.2 });
  world.clock.forward(1000);
  expect(books.history.find(({ id }) => id === stop)).toMatchObject({ status: 'REJECTED' });
  expect(books.transactions.at(-1)).toMatchObject({ type: 'TAKE_PROFIT', price: 190, amount: 189.52 });
});

test('cancels a pending sale of coins when the coins are sold at their take profit price', () => {
  const { market, findBooks, world } = startWorld();
  const books = findBooks('Practice Crypto');
  market.hold('SOLUSD', { bid: 150, offer: 150.2 });
  placeOrder(books, buy('SOLUSD', 1, { takeProfit: 180 }));
  const sale = { ...buy('SOLUSD', 1), orderType: 'LIMIT', direction: 'SHORT' as const, price: 300 };
  const { id } = placeOrder(books, sale);
  market.hold('SOLUSD', { bid: 190, offer: 190.2 });
  world.clock.forward(1000);
  expect(books.history.find((order) => order.id === id)).toMatchObject({ status: 'CANCELED' });
});

test('changes a coin order from buy to sell only if the account holds enough coins', () => {
  const { market, findBooks } = startWorld();
  const books = findBooks('Practice Crypto');
  market.hold('SOLUSD', { bid: 150, offer: 150.2 });
  const { id } = placeOrder(books, { ...buy('SOLUSD', 2), orderType: 'LIMIT', price: 140 });
  expect(() => modifyOrder(books, id, { direction: 'SHORT', price: 160 })).toThrow('ONLY_LONG');
  placeOrder(books, buy('SOLUSD', 2));
  modifyOrder(books, id, { direction: 'SHORT', price: 160 });
  expect(books.getPendingOrder(id)).toMatchObject({ direction: 'SHORT', price: 160, quantity: 2 });
});

test('closes a trade even if the price reaches the take profit only briefly', () => {
  const at = Date.UTC(2026, 2, 4, 12);
  const { market, findBooks, world } = startWorld({ at });
  const books = findBooks('Live USD');
  for (let round = 0; round < 10; round++) {
    const upcomingPrices = Array.from(
      { length: 20 },
      (_, i) => market.quote('EURUSD', world.clock.now() + 250 * (i + 1)).bid,
    );
    placeOrder(books, buy('EURUSD', 0.01));
    const trade = Object.assign(books.trades.at(-1)!, { takeProfit: Math.max(...upcomingPrices) });
    world.clock.forward(5000);
    expect(books.trades).not.toContain(trade);
  }
});

test('charges overnight financing for every night, even if the clock skips several days', () => {
  const { market, findBooks, world } = startWorld({ scene: 'new-customer' });
  const books = findBooks('Practice USD');
  books.changeBalance('DEPOSIT', 10_000, 'Card payment');
  market.hold('EURUSD', { bid: 1.08, offer: 1.0801 });
  placeOrder(books, buy('EURUSD', 1));
  world.clock.set(world.clock.now() + 3 * 86_400_000);
  // Interest of 3.1% a year on 108,000 dollars for one day, with 360 days per year.
  expect(books.transactions.slice(-4)).toMatchObject([
    { type: 'MARKET_OPEN' },
    ...Array.from({ length: 3 }, () => ({ type: 'FINANCING', amount: -9.3 })),
  ]);
  expect(books.trades[0]!.swap).toBe(-27.9);
  expectBooksToBalance(books);
});

test('keeps the balance equal to the sum of all transactions after a random sequence of orders', () => {
  for (let seed = 1; seed <= 8; seed++) {
    const { world, broker } = startWorld({ seed });
    const random = world.random('orders');
    const pick = <Item>(items: Item[]) => items[Math.floor(random() * items.length)]!;
    for (let step = 0; step < 100; step++) {
      const books = pick(broker.allBooks);
      const instrument = pick(books.instruments.slice(0, 60));
      const { offer } = broker.market.quote(instrument.id);
      const type = pick(['MARKET', 'MARKET', 'LIMIT', 'STOP']);
      const direction = pick(['LONG' as const, 'SHORT' as const]);
      const below = (direction === 'LONG') === (type === 'LIMIT');
      const actions = [
        () =>
          placeOrder(books, {
            instrument: instrument.id,
            orderType: type,
            direction,
            quantity: round(instrument.minTradeSize * Math.ceil(random() * 40), 8),
            price: round(offer * (1 + random() * 0.01 * (below ? -1 : 1)), instrument.displayPrecision),
          }),
        () => closeTrade(books, pick(books.trades)?.id ?? ''),
        () => closeTrade(books, pick(books.trades)?.id ?? '', instrument.step * 2),
        () => cancelOrder(books, pick(books.pending)?.id ?? ''),
        () => modifyOrder(books, pick(books.pending)?.id ?? '', { quantity: instrument.step * 3 }),
        () => chargeFinancing(books),
      ];
      const contents = () => JSON.stringify([books.balance, books.pending, books.trades, books.history.length]);
      const before = contents();
      try {
        pick(actions)();
      } catch (error) {
        if (!(error instanceof ApiError || error instanceof NotFoundError)) throw error;
        expect(contents()).toBe(before);
      }
      world.clock.forward(3000);
    }
    for (const books of broker.allBooks) {
      expectBooksToBalance(books);
      expect(books.trades.every(({ quantity }) => quantity > 0)).toBe(true);
      if (books.isSpot) expect(getAccountSummary(books).spot!.freeEquity).toBeGreaterThanOrEqual(0);
    }
  }
});

test('creates sample trades whose take profit and stop loss are on the correct sides of the opening price', () => {
  for (let seed = 1; seed <= 8; seed++) {
    const trades = startWorld({ seed }).broker.allBooks.flatMap((books) => books.trades);
    const withLevels = trades.filter(({ takeProfit, stopLoss }) => takeProfit && stopLoss);
    expect(withLevels.length).toBeGreaterThan(3);
    for (const { direction, price, takeProfit = 0, stopLoss = 0 } of withLevels) {
      const [lowerLevel, upperLevel] = direction === 'LONG' ? [stopLoss, takeProfit] : [takeProfit, stopLoss];
      expect(lowerLevel < price && price < upperLevel).toBe(true);
    }
  }
});

test('generates the same market prices for the same random seed', () => {
  const at = Date.UTC(2026, 2, 4, 12);
  const prices = (seed: number) => {
    const { market, world } = startWorld({ seed, at });
    world.clock.forward(10_000);
    return market.instruments.slice(0, 30).map(({ id }) => market.quote(id).mid);
  };
  expect(prices(5)).toEqual(prices(5));
  expect(prices(5)).not.toEqual(prices(6));
});

test('keeps price timestamps increasing after the clock jumps back', () => {
  const { market, world } = startWorld();
  const times = [0, -600_000, 1000].map((jump) => {
    world.clock.set(world.clock.now() + jump);
    return market.quote('EURUSD').timestamp;
  });
  expect(times[0]! < times[1]! && times[1]! < times[2]!).toBe(true);
});

test('notifies subscribers when a market is manually opened or closed', () => {
  const { market, world } = startWorld();
  const reportedStates: string[] = [];
  market.subscribe((id, open) => reportedStates.push(`${id} ${open}`));
  market.setOpen(false, ['EURUSD']);
  const { mid } = market.quote('EURUSD');
  world.clock.forward(60_000);
  expect([market.isOpen('EURUSD'), market.quote('EURUSD').mid]).toEqual([false, mid]);
  const now = world.clock.now();
  expect(market.sessions('EURUSD', now, now).filter(({ open, close }) => open <= now && now <= close)).toEqual([]);
  market.setOpen(true, ['EURUSD', 'JP225JPY']);
  world.clock.forward(60_000);
  expect(market.isOpen('JP225JPY')).toBe(true);
  expect(market.quote('EURUSD').mid).not.toBe(mid);
  expect(reportedStates).toEqual(['EURUSD false', 'EURUSD true', 'JP225JPY true']);
});
