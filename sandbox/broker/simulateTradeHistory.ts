/*
 * Gives the sandbox accounts a past by replaying scripted deposits, orders and closes at earlier
 * times. Builders turn an account into a list of steps, which are pairs of a time and a function.
 * The lists are merged and run in order of time, so prices, trades and ids are looked up when a
 * step runs, not when it is built. Account restrictions that a builder lifts here stay lifted
 * until that account's last step puts them back. Separate helpers add deposits or minimum-size
 * trades without a script.
 */
import { polishAccounts } from '../world/user';
import { buildBigTradeHistory } from './buildBigTradeHistory';
import { type AccountBooks } from './accountBooks';
import { type Broker } from './broker';
import { buildLongTradeHistory } from './buildLongTradeHistory';
import { buildMonthlyTradeHistory } from './buildMonthlyTradeHistory';
import { round } from './money';
import { type Direction } from './records';
import { cancelOrder, closeTrade, modifyTrade, placeOrder } from './tradingRequests';
import { processAccountTick } from './processAccountTick';

const MINUTE_MS = 60_000;
const DAY_MS = 86_400_000;

const favourites = [
  'EURUSD',
  'GBPUSD',
  'USDJPY',
  'XAUUSD',
  'US500USD',
  'DE40EUR',
  'UKOIL',
  'AAPL_CFD.US',
  'GOLDF_CFD.ETF',
  'USB10Y',
  'BTCUSD',
];

/**
 * The time is in epoch milliseconds. The work is deferred because it reads trades and quotes that
 * exist only once the earlier steps have run.
 */
type Step = [time: number, run: () => void];

/** Builders for long trade histories, by account name. Used in scenes with the rule `longHistory`. */
const longTradeHistoryBuilders: Record<string, (broker: Broker, books: AccountBooks) => Step[]> = {
  'Practice MARL': buildLongTradeHistory,
  'Live USD': buildMonthlyTradeHistory,
  'Live MARL': buildMonthlyTradeHistory,
};

/** Simulates the customer's past trades and payments, at the prices of that time. */
export function simulateTradeHistory(
  broker: Broker,
  { longHistory: hasLongHistory = false, bigHistory: hasBigHistory = false, spotDesk = false } = {},
) {
  // The order of these checks decides which script wins. A spot account takes the spot script
  // whatever its name, and Practice USD keeps its main script even with `longHistory`. With
  // `bigHistory`, Live MARL gets the big history alone; without it, the account goes on to the
  // checks below.
  const steps = broker.allBooks.flatMap((books) => {
    const { displayName } = books.account;
    if (books.isSpot) return buildSpotTradeHistory(broker, books, spotDesk && displayName === 'Live Crypto');
    if (displayName === 'Practice USD') return buildMainTradeHistory(broker, books);
    if (hasBigHistory && displayName === 'Live MARL') return buildBigTradeHistory(broker, books);
    const polishAccount = polishAccounts[displayName];
    // A listed account with an initial deposit of 0 gets no steps at all, not even a deposit of
    // nothing.
    if (polishAccount)
      return polishAccount.initialDeposit > 0 ? [createDepositStep(broker, books, polishAccount.initialDeposit)] : [];
    // Stays undefined for an account name without a builder, so such an account gets just the
    // short history.
    const longHistorySteps = hasLongHistory ? longTradeHistoryBuilders[displayName]?.(broker, books) : undefined;
    return [...(longHistorySteps ?? []), ...buildShortTradeHistory(broker, books)];
  });
  // Steps of different accounts are interleaved, because they share the broker and its clock. The
  // sort is stable, so steps with equal times keep the order in which they were built.
  for (const [time, run] of steps.sort(([a], [b]) => a - b)) {
    // Nights are charged before the step runs, so that a trade which the step closes is still open
    // when they are charged.
    broker.chargeNightsUntil(time);
    broker.runAtPastTime(time, run);
  }
}

/**
 * Returns the time of the initial deposit. It is about three weeks ago or earlier, and never in the current month,
 * because the last monthly statement would otherwise be empty.
 */
function getInitialDepositTime(broker: Broker) {
  const getMonth = (time: number) => new Date(time).getUTCMonth();
  // 15 weekdays are three weeks. If today is the 28th, they reach back only to about the 7th of
  // the same month, so the loop goes on, one weekday at a time, until it lands in another month.
  for (let days = 15; ; days++) {
    const day = broker.market.calendar.weekdayBefore(days, '9:00');
    if (getMonth(day) !== getMonth(broker.now())) return day;
  }
}

const createDepositStep = (broker: Broker, books: AccountBooks, amount: number): Step => [
  getInitialDepositTime(broker),
  () => books.changeBalance('DEPOSIT', amount, 'Card payment'),
];

/**
 * 300 weekdays are 60 weeks, far earlier than the deposits that the scripts here usually start
 * with.
 */
export function depositIntoAllAccounts(broker: Broker) {
  broker.runAtPastTime(broker.market.calendar.weekdayBefore(300, '9:00'), () => {
    for (const books of broker.allBooks) books.changeBalance('DEPOSIT', getInitialDepositAmount(books), 'Card payment');
  });
}

const getInitialDepositAmount = ({ account }: AccountBooks) => (account.currency === 'JPY' ? 1_500_000 : 10_000);

/**
 * Has no price, because `createOrder` takes the price of a market order from the order book.
 */
const createMarketOrder = (instrument: string, direction: Direction, quantity: number) => ({
  instrument,
  orderType: 'MARKET',
  direction,
  quantity,
});

const tradedInstruments = ['EURUSD', 'GBPUSD', 'USDJPY', 'XAUUSD', 'US500USD', 'BTCUSD'];

/** Opens trades of the minimum size until the account has `count` trades. */
export function openTradesUpToCount(count: number, books: AccountBooks) {
  // Counts on each order adding one trade, since the number of trades is not read again.
  // Instruments repeat after 6 trades and the short ones come at 0, 4, 8 and so on: index 4 is a
  // short US500USD, index 6 a long EURUSD and index 8 a short USDJPY. Does nothing if the account
  // already has `count` trades.
  for (let index = books.trades.length; index < count; index++) {
    const instrument = tradedInstruments[index % tradedInstruments.length]!;
    placeOrder(
      books,
      createMarketOrder(instrument, index % 4 === 0 ? 'SHORT' : 'LONG', books.pricing.find(instrument)!.minTradeSize),
    );
  }
}

function buildMainTradeHistory(broker: Broker, books: AccountBooks): Step[] {
  const at = (days: number, clock: string) => broker.market.calendar.weekdayBefore(days, clock);
  const start = broker.now();
  // Must be called inside a step: while the list is being built, the trade does not exist yet.
  const getNewestTradeId = () => books.trades.at(-1)!.id;
  const trade = (days: number, clock: string, ...order: Parameters<typeof createMarketOrder>): Step => [
    at(days, clock),
    () => placeOrder(books, createMarketOrder(...order)),
  ];
  // Expects the oldest trade at the front of `books.trades` when the step runs. Adding or moving a
  // step can therefore change which trade a later one closes.
  const closeOldest = (days: number, clock: string, part?: number): Step => [
    at(days, clock),
    () => closeTrade(books, books.trades[0]!.id, part),
  ];

  // The closes are matched to the trades before them. The gold trade of 0.2, for example, is
  // halved on day 20 and its remaining 0.1 closed on day 19, so that the list is empty again
  // before the next trade opens. From day 8 on, trades are left open, starting with the half of
  // DE40EUR that remains after day 7.
  return [
    [at(24, '9:00'), () => books.changeBalance('DEPOSIT', 25_000, 'Card payment')],
    trade(23, '14:05', 'EURUSD', 'LONG', 0.4),
    closeOldest(22, '15:30'),
    trade(21, '13:45', 'XAUUSD', 'SHORT', 0.2),
    closeOldest(20, '14:10', 0.1),
    closeOldest(19, '18:25'),
    trade(17, '15:00', 'NAS100USD', 'LONG', 0.5),
    [at(17, '15:01'), () => simulateUntilLevelReached(broker, books, getNewestTradeId(), 'takeProfit')],
    trade(16, '14:30', 'GBPJPY', 'SHORT', 0.3),
    [at(16, '14:31'), () => simulateUntilLevelReached(broker, books, getNewestTradeId(), 'stopLoss')],
    trade(13, '14:00', 'TSLA_CFD.US', 'LONG', 30),
    closeOldest(12, '19:15'),
    [at(11, '11:00'), () => books.changeBalance('WITHDRAWAL', -1500, 'Bank transfer')],
    trade(10, '8:45', 'UKOIL', 'LONG', 0.5),
    closeOldest(9, '16:05'),
    trade(8, '8:15', 'DE40EUR', 'LONG', 2),
    closeOldest(7, '13:50', 1),
    trade(6, '14:40', 'AAPL_CFD.US', 'LONG', 20),
    trade(5, '10:20', 'EURUSD', 'LONG', 0.5),
    [at(5, '13:00'), () => books.changeBalance('DIVIDEND', 12.4, 'AAPL_CFD.US')],
    trade(4, '2:30', 'JP225JPY', 'LONG', 1),
    trade(3, '9:35', 'GBPUSD', 'SHORT', 0.3),
    trade(2, '12:05', 'BTCUSD', 'LONG', 0.05),
    trade(1, '14:55', 'XAUUSD', 'SHORT', 0.1),
    trade(1, '15:10', 'EURUSD', 'LONG', 0.2),
    [
      start - 20 * MINUTE_MS,
      () => {
        // Placed and cancelled at once, so that the account also has a cancelled order.
        const cancelled = placePendingOrder(broker, books, 'USDCAD', 'LIMIT', 'LONG', 0.2, -0.01);
        cancelOrder(books, cancelled);
        placePendingOrder(broker, books, 'EURUSD', 'LIMIT', 'LONG', 0.3, -0.012);
        // `start` was read while the list was being built, so the expiry is 7 days after the
        // present and not after this step, which runs 20 minutes earlier.
        placePendingOrder(broker, books, 'XAUUSD', 'STOP', 'LONG', 0.1, 0.03, start + 7 * DAY_MS);
        placePendingOrder(broker, books, 'US500USD', 'LIMIT', 'SHORT', 1, 0.03);
        placePendingOrder(broker, books, 'USDJPY', 'STOP', 'SHORT', 0.2, -0.015, start + 30 * DAY_MS);
        for (const { id, instrument, direction, price } of [...books.trades].slice(0, 4)) {
          // Turns the sign around for short trades, so that a positive part is on the winning side
          // for both directions. A long trade gets its take profit 5% above the reference price, a
          // short trade 5% below it.
          const level = (part: number) =>
            getPriceAtDistance(broker, instrument, direction === 'LONG' ? part : -part, price);
          modifyTrade(books, id, { takeProfit: level(0.05), stopLoss: level(-0.04) });
        }
        books.favourites = favourites;
      },
    ],
  ];
}

function buildShortTradeHistory(broker: Broker, books: AccountBooks): Step[] {
  const { account } = books;
  const at = (days: number, clock: string) => broker.market.calendar.weekdayBefore(days, clock);
  const { closeOnly } = account;
  const steps: Step[] = [createDepositStep(broker, books, getInitialDepositAmount(books))];
  // `placeOrder` would throw for a disabled account, so the deposit is its whole history.
  if (account.disabled) return steps;
  // Removes the restriction while the history is simulated, because even a close-only account could open trades before
  // it was restricted.
  account.closeOnly = false;
  return [
    ...steps,
    [at(6, '13:10'), () => placeOrder(books, createMarketOrder('USDJPY', 'LONG', 0.1))],
    [at(5, '13:40'), () => closeTrade(books, books.trades[0]!.id)],
    [at(4, '14:25'), () => placeOrder(books, createMarketOrder('EURUSD', 'SHORT', 0.2))],
    [at(2, '9:50'), () => placeOrder(books, createMarketOrder('XAUUSD', 'LONG', 0.03))],
    [
      broker.now() - 30 * MINUTE_MS,
      () => {
        // This last step must stay the latest one of the account, because it restores `closeOnly`;
        // an order placed after it would meet the restriction again.
        placePendingOrder(broker, books, 'GBPUSD', 'LIMIT', 'LONG', 0.1, -0.015);
        books.favourites = favourites.slice(0, 4);
        account.closeOnly = closeOnly;
      },
    ],
  ];
}

/** Numbers of additional pending and cancelled orders, for tests with long lists. */
const EXTRA_PENDING_ORDERS = 43;
const EXTRA_ENDED_ORDERS = 41;

function buildSpotTradeHistory(broker: Broker, books: AccountBooks, hasLongLists: boolean): Step[] {
  const { account } = books;
  const at = (days: number, clock: string) => broker.market.calendar.weekdayBefore(days, clock);
  // Removes the restrictions while the history is simulated, because even a close-only or disabled account could buy
  // coins before it was restricted.
  const { closeOnly, disabled } = account;
  // Takes effect while the steps are being built, before any of them runs. The old values are kept
  // in the constants above for the last step.
  Object.assign(account, { closeOnly: false, disabled: false });
  const placeExtraOrder = (priceOffset: number) =>
    placePendingOrder(broker, books, 'LTCUSD', 'LIMIT', 'LONG', 0.1, -priceOffset);
  // The purchases must come before the sale: the 0.15 BTC sold on day 6 are part of the 0.4 bought
  // on day 14.
  return [
    [getInitialDepositTime(broker), () => books.changeBalance('DEPOSIT', 150_000, 'Bank transfer')],
    [at(14, '10:30'), () => placeOrder(books, createMarketOrder('BTCUSD', 'LONG', 0.4))],
    [at(12, '17:45'), () => placeOrder(books, createMarketOrder('ETHUSD', 'LONG', 3))],
    [at(9, '12:15'), () => placeOrder(books, createMarketOrder('AAVEUSD', 'LONG', 300))],
    [at(6, '20:05'), () => placeOrder(books, createMarketOrder('BTCUSD', 'SHORT', 0.15))],
    [
      broker.now() - 30 * MINUTE_MS,
      () => {
        if (hasLongLists) {
          for (let count = 0; count < EXTRA_ENDED_ORDERS; count++) cancelOrder(books, placeExtraOrder(0.3));
          // Spreads the orders over different prices: the first is 20% below the market, the last,
          // with `count` at 42, 41% below it.
          for (let count = 0; count < EXTRA_PENDING_ORDERS; count++) placeExtraOrder(0.2 + count / 200);
        }
        placePendingOrder(broker, books, 'BTCUSD', 'LIMIT', 'LONG', 0.1, -0.08);
        placePendingOrder(broker, books, 'ETHUSD', 'LIMIT', 'SHORT', 1, 0.12);
        books.favourites = ['BTCUSD', 'ETHUSD', 'SOLUSD'];
        // Comes after the orders above, which a disabled account could not place.
        Object.assign(account, { closeOnly, disabled });
      },
    ],
  ];
}

/**
 * Returns a price above or below the current one. `part` is the distance as a fraction of the price. If `openingPrice`
 * is given, the result is at least that far from both the current price and the opening price.
 */
function getPriceAtDistance(broker: Broker, instrument: string, part: number, openingPrice?: number) {
  const { mid } = broker.market.quote(instrument, broker.now());
  // A long trade opened at 100 with the market now at 104 gets a take profit of 104 * 1.05 =
  // 109.2, but a stop loss of 100 * 0.96 = 96. Both levels are thus beyond the opening price as
  // well.
  const reference = (part > 0 ? Math.max : Math.min)(mid, openingPrice ?? mid);
  return round(reference * (1 + part), broker.market.find(instrument)!.displayPrecision);
}

function placePendingOrder(
  broker: Broker,
  books: AccountBooks,
  instrument: string,
  orderType: 'LIMIT' | 'STOP',
  direction: Direction,
  quantity: number,
  priceOffset: number,
  expiryTime?: number,
) {
  // The sign of the offset has to suit the order: below the market for a long limit or a short
  // stop, above it for a short limit or a long stop.
  const price = getPriceAtDistance(broker, instrument, priceOffset);
  return placeOrder(books, { instrument, orderType, direction, quantity, price, expiryTime }).id;
}

/**
 * Sets a take profit or stop loss close to the current price, and advances the time until the market reaches it. Closes
 * the trade if that takes too long.
 */
function simulateUntilLevelReached(broker: Broker, books: AccountBooks, id: string, level: 'takeProfit' | 'stopLoss') {
  const { instrument, direction, price } = books.trades.find((trade) => trade.id === id)!;
  const { bid, offer } = broker.market.quote(instrument, broker.now());
  const { displayPrecision, tickSize } = broker.market.find(instrument)!;
  // True for the take profit of a long trade and the stop loss of a short one, the two levels that
  // a rising price reaches.
  const up = (direction === 'LONG') === (level === 'takeProfit');
  // Including the opening price makes a take profit end in a gain and a stop loss in a loss, apart
  // from costs, even if the market has moved since the trade was opened.
  const reference = up ? Math.max(bid, offer, price) : Math.min(bid, offer, price);
  modifyTrade(books, id, { [level]: round(reference + (up ? 5 : -5) * tickSize, displayPrecision) });
  const start = broker.now();
  const isOpen = () => books.trades.some((trade) => trade.id === id);
  // Tries minutes 1 to 199 and stops as soon as a tick has closed the trade. The limit of 200
  // minutes also keeps the simulation clear of the script's next step, which is on a later day.
  for (let minute = 1; minute < 200 && isOpen(); minute++)
    broker.runAtPastTime(start + minute * MINUTE_MS, () => processAccountTick(books));
  if (isOpen()) broker.runAtPastTime(start + 200 * MINUTE_MS, () => closeTrade(books, id));
}
