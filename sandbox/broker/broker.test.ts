import { World, type SceneOptions } from '../world';
import { type Books } from './books';
import { brokerOf } from './broker';
import { round, roundMoney } from './money';

const worlds: World[] = [];

function begin(options: SceneOptions = {}) {
  const world = new World({ held: true, ...options });
  worlds.push(world);
  const broker = brokerOf(world);
  const booksOf = (name: string) => broker.allBooks.find(({ account }) => account.displayName === name)!;
  return { world, broker, market: broker.market, booksOf };
}

afterEach(() => {
  for (const world of worlds.splice(0)) world.clock.stop();
});

const buy = (instrument: string, quantity: number, more = {}) => {
  return { instrument, orderType: 'MARKET', direction: 'LONG' as const, quantity, ...more };
};

function expectBalance(books: Books) {
  const { currency } = books.account;
  const booked = books.transactions.reduce((sum, { amount }) => sum + amount, 0);
  expect(roundMoney(booked, currency)).toBe(books.balance);
  if (books.isSpot) return;
  // What the customer sees adds up to the same: profits less fees, and the bookings.
  const seen = books.transactions.reduce(
    (sum, row) => sum + ('profit' in row ? row.profit - row.commission : row.accountBalanceChange),
    0,
  );
  expect(roundMoney(seen, currency)).toBe(books.balance);
}

test('a sum of money stays what the tickets have promised', () => {
  const { market, booksOf, world } = begin();
  const books = booksOf('Practice EUR');
  market.hold('EURUSD', { bid: 1.08512, offer: 1.08527, conversion: 0.92 });
  const before = books.summary();
  const order = buy('EURUSD', 0.5, { takeProfit: 1.0875 });
  const margin = books.preview(order);
  expect(margin).toBe(roundMoney(0.5 * 108_527 * 0.92 * 0.0333, 'EUR'));
  books.place(order);
  const after = books.summary();
  expect(round(after.margin!.marginUsed - before.margin!.marginUsed, 2)).toBe(margin);

  market.hold('EURUSD', { bid: 1.0876, offer: 1.08775, conversion: 0.92 });
  world.clock.forward(1000);
  const closed = books.transactions.at(-1)!;
  expect(closed).toMatchObject({ type: 'TAKE_PROFIT', direction: 'SHORT', price: 1.0876, profit: 107.18 });
  expect(round(books.balance - before.balance, 2)).toBe(107.18);
});

test('a pending order fills when the market comes, and is gone at its end', () => {
  const { market, booksOf, world } = begin();
  const books = booksOf('Live USD');
  market.hold('AUDUSD', { bid: 0.65, offer: 0.6502 });
  const pending = { ...buy('AUDUSD', 0.1), orderType: 'LIMIT', price: 0.645 };
  const filled = books.place({ ...pending, stopLoss: 0.6 }).id;
  const expired = books.place({ ...pending, price: 0.64, expiryTime: world.clock.now() + 60_000 }).id;
  market.hold('AUDUSD', { bid: 0.6445, offer: 0.6447 });
  world.clock.forward(61_000);
  const statusOf = (id: string) => books.history.find((order) => order.id === id)?.status;
  expect([statusOf(filled), statusOf(expired)]).toEqual(['FILLED', 'EXPIRED']);
  expect(books.trades.at(-1)).toMatchObject({ instrument: 'AUDUSD', price: 0.6447, stopLoss: 0.6 });
});

test('a trade that eats up the money is closed before the money is gone', () => {
  const { market, booksOf, world } = begin();
  const books = booksOf('Live USD');
  for (const { id } of books.trades.slice()) books.closeTrade(id);
  market.hold('GBPUSD', { bid: 1.3, offer: 1.3001 });
  books.place(buy('GBPUSD', 2));
  expect(() => books.place(buy('GBPUSD', 2))).toThrow('NO_MONEY');
  market.hold('GBPUSD', { bid: 1.27, offer: 1.2701 });
  expect(books.summary().margin!.marginCall).toBe('CLOSEOUT');
  world.clock.forward(1000);
  expect(books.transactions.at(-1)!.type).toBe('STOP_OUT');
  expect(books.trades).toEqual([]);
  expectBalance(books);
});

test.each<[string, string, Parameters<Books['place']>[0]]>([
  ['MARKET_CLOSED', 'Practice USD', buy('JP225JPY', 1)],
  ['ACCOUNT_CLOSE_ONLY', 'Live EUR, close only', buy('EURUSD', 0.1)],
  ['ERROR_TRADING_DISABLED', 'Practice GBP, disabled', buy('EURUSD', 0.1)],
  ['INVALID_ORDER_TYPE', 'Practice USD', { ...buy('EURUSD', 0.1), orderType: 'ENTRY' }],
  ['INVALID_FILL', 'Practice USD', buy('EURUSD', 0.1, { fillType: 'RETURN' })],
  ['INVALID_REQUEST', 'Practice SGD', buy('AAPL_CFD.US', 1)],
  ['INVALID_EXPIRATION', 'Practice USD', { ...buy('EURUSD', 0.1), orderType: 'LIMIT', price: 1, expiryTime: 1 }],
  ['NO_MONEY', 'Practice Crypto', buy('BTCUSD', 5)],
  ['ONLY_LONG', 'Practice Crypto', { ...buy('BTCUSD', 5), direction: 'SHORT' }],
])('refuses with %s on %s', (code, name, order) => {
  const books = begin().booksOf(name);
  const before = books.transactions.length;
  expect(() => books.place(order)).toThrow(code);
  expect(books.transactions).toHaveLength(before);
});

test('coins are paid for, kept as one holding and sold at most once', () => {
  const { market, booksOf } = begin();
  const books = booksOf('Practice Crypto');
  market.hold('SOLUSD', { bid: 150, offer: 150.2 });
  const cash = books.balance;
  const order = books.place(buy('SOLUSD', 120)).id;
  const fills = books.transactions.filter((row) => 'orderId' in row && row.orderId === order);
  expect(fills.map((fill) => 'quantity' in fill && fill.quantity)).toEqual([100, 20]);
  const paid = 100 * 150.2 + 20 * 150.27;
  expect(round(cash - books.balance, 2)).toBe(round(paid + 37.55 + 7.51, 2));
  books.place({ ...buy('SOLUSD', 100), orderType: 'LIMIT', direction: 'SHORT', price: 200 });
  expect(() => books.place({ ...buy('SOLUSD', 30), direction: 'SHORT' })).toThrow('ONLY_LONG');
  books.place({ ...buy('SOLUSD', 20), direction: 'SHORT' });
  expect(books.trades.find(({ instrument }) => instrument === 'SOLUSD')!.quantity).toBe(100);
  expectBalance(books);
});

test('whatever is ordered at random, the books balance', () => {
  for (let seed = 1; seed <= 8; seed++) {
    const { world, broker } = begin({ seed });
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
          books.place({
            instrument: instrument.id,
            orderType: type,
            direction,
            quantity: round(instrument.minTradeSize * Math.ceil(random() * 40), 8),
            price: round(offer * (1 + random() * 0.01 * (below ? -1 : 1)), instrument.displayPrecision),
          }),
        () => books.closeTrade(pick(books.trades).id),
        () => books.closeTrade(pick(books.trades).id, instrument.step * 2),
        () => books.cancelOrder(pick(books.pending).id),
        () => broker.endDay(),
      ];
      try {
        pick(actions)();
      } catch {
        // Refusals and empty lists are part of the game: they must leave the books as they were.
      }
      world.clock.forward(3000);
    }
    for (const books of broker.allBooks) {
      expectBalance(books);
      expect(books.trades.every(({ quantity }) => quantity > 0)).toBe(true);
      if (books.isSpot) expect(books.summary().spot!.freeEquity).toBeGreaterThanOrEqual(0);
    }
  }
});

test('the same seed gives the same day, another one another', () => {
  const at = Date.UTC(2026, 2, 4, 12);
  const prices = (seed: number) => {
    const { market, world } = begin({ seed, at });
    world.clock.forward(10_000);
    return market.instruments.slice(0, 30).map(({ id }) => market.quote(id).mid);
  };
  expect(prices(5)).toEqual(prices(5));
  expect(prices(5)).not.toEqual(prices(6));
});

test('closing and opening a market by hand shows in its hours and stops its price', () => {
  const { market, world } = begin();
  const heard: string[] = [];
  market.listen((id, open) => heard.push(`${id} ${open}`));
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
  expect(heard).toEqual(['EURUSD false', 'EURUSD true', 'JP225JPY true']);
});
