/*
 * Gives the accounts of a sandbox broker a past. An account gets a list of steps, pairs of a time
 * and an action, chosen by its kind and name. The function tellEveryday merges these lists, sorts
 * them by time and replays them through broker.backThen, so that all accounts share one timeline.
 * Building and running are separate phases: actions look up trades when they run, while some
 * account restrictions are lifted during building and put back by the last step. Deposits by
 * payInOnce and trades by openTradesUpTo don't go through such a list.
 */
import { polishAccounts } from '../world/user';
import { bigHistory } from './bigHistory';
import { type Books } from './books';
import { type Broker } from './broker';
import { longHistory } from './longHistory';
import { manyMonths } from './manyMonths';
import { round } from './money';
import { type Direction } from './records';
import { cancelOrder, closeTrade, modifyTrade, placeOrder } from './requests';
import { turn } from './turn';

const MINUTE = 60_000;
const DAY = 86_400_000;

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
 * The time is in milliseconds since the epoch. The action must wait until the steps of all
 * accounts are sorted.
 */
type Step = [time: number, run: () => void];

/** Who has one where the scene tells long stories. */
const longStories: Record<string, (broker: Broker, books: Books) => Step[]> = {
  'Practice MARL': longHistory,
  'Live USD': manyMonths,
  'Live MARL': manyMonths,
};

/** What the customer has done in the weeks before the scene begins, at the prices of those days. */
export function tellEveryday(
  broker: Broker,
  { longHistory: hasLongHistory = false, bigHistory: hasBigHistory = false, spotDesk = false } = {},
) {
  const steps = broker.allBooks.flatMap((books) => {
    const { displayName } = books.account;
    // The first matching check decides, so their order matters: a spot account is never compared
    // with the names below.
    if (books.isSpot) return spotStory(broker, books, spotDesk && displayName === 'Live Crypto');
    if (displayName === 'Practice USD') return mainStory(broker, books);
    if (hasBigHistory && displayName === 'Live MARL') return bigHistory(broker, books);
    const polish = polishAccounts[displayName];
    if (polish) return polish.paidIn > 0 ? [paidIn(broker, books, polish.paidIn)] : [];
    const more = hasLongHistory ? longStories[displayName]?.(broker, books) : undefined;
    return [...(more ?? []), ...shortStory(broker, books)];
  });
  // Steps of different accounts interleave here. Nights are passed up to a step's time before it
  // runs, which needs ascending times. Steps with equal times keep the order in which they were
  // listed.
  for (const [time, run] of steps.sort(([a], [b]) => a - b)) {
    broker.passNights(time);
    broker.backThen(time, run);
  }
}

/** Three weeks ago, and not in this month: else the statement of the last one would be empty. */
function firstPayday(broker: Broker) {
  const monthOf = (time: number) => new Date(time).getUTCMonth();
  // The search starts 15 weekdays back and goes one day further each time. Late in a month, that
  // first day still lies in the current month, so the loop runs on into the month before.
  for (let days = 15; ; days++) {
    const day = broker.market.calendar.weekdayBefore(days, '9:00');
    if (monthOf(day) !== monthOf(broker.now())) return day;
  }
}

const paidIn = (broker: Broker, books: Books, amount: number): Step => [
  firstPayday(broker),
  () => books.enter('DEPOSIT', amount, 'Card payment'),
];

/** All that these accounts have ever seen is one deposit. */
export function payInOnce(broker: Broker) {
  broker.backThen(broker.market.calendar.weekdayBefore(300, '9:00'), () => {
    for (const books of broker.allBooks) books.enter('DEPOSIT', firstDeposit(books), 'Card payment');
  });
}

/**
 * At the 0.00667 dollars per yen in assetsByCode, 1,500,000 yen are 10,005 dollars, so a yen
 * account starts with about as much as a dollar account.
 */
const firstDeposit = ({ account }: Books) => (account.currency === 'JPY' ? 1_500_000 : 10_000);

const market = (instrument: string, direction: Direction, quantity: number) => ({
  instrument,
  orderType: 'MARKET',
  direction,
  quantity,
});

const bought = ['EURUSD', 'GBPUSD', 'USDJPY', 'XAUUSD', 'US500USD', 'BTCUSD'];

/** Opens the smallest trades that there are, at the present prices. */
export function openTradesUpTo(count: number, books: Books) {
  // Counting starts at the number of open trades, so nothing happens if there are enough already.
  // Index 0 sells EURUSD, index 4 sells US500USD, and index 6 is EURUSD again, this time bought.
  for (let index = books.trades.length; index < count; index++) {
    const instrument = bought[index % bought.length]!;
    placeOrder(
      books,
      market(instrument, index % 4 === 0 ? 'SHORT' : 'LONG', books.pricing.find(instrument)!.minTradeSize),
    );
  }
}

/**
 * The order of these steps matters, because closeOldest takes whatever trade is first at that
 * time. The trades in NAS100USD and GBPJPY must be gone before the TSLA_CFD.US trade is closed,
 * which waitForLevel ensures. DE40EUR is opened with 2 lots and reduced by 1, so the rest stays
 * open.
 */
function mainStory(broker: Broker, books: Books): Step[] {
  const at = (days: number, clock: string) => broker.market.calendar.weekdayBefore(days, clock);
  const start = broker.now();
  // A function, because the trade doesn't exist yet when the steps are built.
  const newest = () => books.trades.at(-1)!.id;
  const trade = (days: number, clock: string, ...order: Parameters<typeof market>): Step => [
    at(days, clock),
    () => placeOrder(books, market(...order)),
  ];
  const closeOldest = (days: number, clock: string, part?: number): Step => [
    at(days, clock),
    () => closeTrade(books, books.trades[0]!.id, part),
  ];

  return [
    [at(24, '9:00'), () => books.enter('DEPOSIT', 25_000, 'Card payment')],
    trade(23, '14:05', 'EURUSD', 'LONG', 0.4),
    closeOldest(22, '15:30'),
    trade(21, '13:45', 'XAUUSD', 'SHORT', 0.2),
    closeOldest(20, '14:10', 0.1),
    closeOldest(19, '18:25'),
    trade(17, '15:00', 'NAS100USD', 'LONG', 0.5),
    [at(17, '15:01'), () => waitForLevel(broker, books, newest(), 'takeProfit')],
    trade(16, '14:30', 'GBPJPY', 'SHORT', 0.3),
    [at(16, '14:31'), () => waitForLevel(broker, books, newest(), 'stopLoss')],
    trade(13, '14:00', 'TSLA_CFD.US', 'LONG', 30),
    closeOldest(12, '19:15'),
    [at(11, '11:00'), () => books.enter('WITHDRAWAL', -1500, 'Bank transfer')],
    trade(10, '8:45', 'UKOIL', 'LONG', 0.5),
    closeOldest(9, '16:05'),
    trade(8, '8:15', 'DE40EUR', 'LONG', 2),
    closeOldest(7, '13:50', 1),
    trade(6, '14:40', 'AAPL_CFD.US', 'LONG', 20),
    trade(5, '10:20', 'EURUSD', 'LONG', 0.5),
    [at(5, '13:00'), () => books.enter('DIVIDEND', 12.4, 'AAPL_CFD.US')],
    trade(4, '2:30', 'JP225JPY', 'LONG', 1),
    trade(3, '9:35', 'GBPUSD', 'SHORT', 0.3),
    trade(2, '12:05', 'BTCUSD', 'LONG', 0.05),
    trade(1, '14:55', 'XAUUSD', 'SHORT', 0.1),
    trade(1, '15:10', 'EURUSD', 'LONG', 0.2),
    [
      start - 20 * MINUTE,
      () => {
        // The sign of the distance must suit the order: a LIMIT to buy and a STOP to sell lie
        // below the market, a LIMIT to sell and a STOP to buy above it.
        const cancelled = pending(broker, books, 'USDCAD', 'LIMIT', 'LONG', 0.2, -0.01);
        cancelOrder(books, cancelled);
        pending(broker, books, 'EURUSD', 'LIMIT', 'LONG', 0.3, -0.012);
        pending(broker, books, 'XAUUSD', 'STOP', 'LONG', 0.1, 0.03, start + 7 * DAY);
        pending(broker, books, 'US500USD', 'LIMIT', 'SHORT', 1, 0.03);
        pending(broker, books, 'USDJPY', 'STOP', 'SHORT', 0.2, -0.015, start + 30 * DAY);
        // The first four open trades get a take profit 5% away on the winning side and a stop loss
        // 4% away on the losing side. For short trades the signs are swapped.
        for (const { id, instrument, direction, price } of [...books.trades].slice(0, 4)) {
          const level = (part: number) => priceAway(broker, instrument, direction === 'LONG' ? part : -part, price);
          modifyTrade(books, id, { takeProfit: level(0.05), stopLoss: level(-0.04) });
        }
        books.favourites = favourites;
      },
    ],
  ];
}

function shortStory(broker: Broker, books: Books): Step[] {
  const { account } = books;
  const at = (days: number, clock: string) => broker.market.calendar.weekdayBefore(days, clock);
  const { closeOnly } = account;
  const steps: Step[] = [paidIn(broker, books, firstDeposit(books))];
  // Leaves before the flag below is changed, since no later step would put it back.
  if (account.disabled) return steps;
  // Whoever may only close now has been allowed to open before.
  account.closeOnly = false;
  return [
    ...steps,
    [at(6, '13:10'), () => placeOrder(books, market('USDJPY', 'LONG', 0.1))],
    [at(5, '13:40'), () => closeTrade(books, books.trades[0]!.id)],
    [at(4, '14:25'), () => placeOrder(books, market('EURUSD', 'SHORT', 0.2))],
    [at(2, '9:50'), () => placeOrder(books, market('XAUUSD', 'LONG', 0.03))],
    [
      broker.now() - 30 * MINUTE,
      () => {
        pending(broker, books, 'GBPUSD', 'LIMIT', 'LONG', 0.1, -0.015);
        books.favourites = favourites.slice(0, 4);
        // Restored after the last order, as the earlier steps open trades. If the steps were built
        // but not run, the account would stay unrestricted.
        account.closeOnly = closeOnly;
      },
    ],
  ];
}

/** So many orders more than usual wait, and have ended, where lists are to be long. */
const MORE_PENDING = 43;
const MORE_ENDED = 41;

function spotStory(broker: Broker, books: Books, hasLongLists: boolean): Step[] {
  const { account } = books;
  const at = (days: number, clock: string) => broker.market.calendar.weekdayBefore(days, clock);
  // Whoever may not buy now has been allowed to before.
  const { closeOnly, disabled } = account;
  // Takes effect while the steps are being built, and the last step undoes it.
  Object.assign(account, { closeOnly: false, disabled: false });
  const wait = (away: number) => pending(broker, books, 'LTCUSD', 'LIMIT', 'LONG', 0.1, -away);
  // At the prices in assetsByCode, the three purchases cost about 26,900, 10,440 and 28,920
  // dollars, which the deposit of 150,000 covers. Selling 0.15 of the 0.4 bitcoins leaves 0.25.
  return [
    [firstPayday(broker), () => books.enter('DEPOSIT', 150_000, 'Bank transfer')],
    [at(14, '10:30'), () => placeOrder(books, market('BTCUSD', 'LONG', 0.4))],
    [at(12, '17:45'), () => placeOrder(books, market('ETHUSD', 'LONG', 3))],
    [at(9, '12:15'), () => placeOrder(books, market('AAVEUSD', 'LONG', 300))],
    [at(6, '20:05'), () => placeOrder(books, market('BTCUSD', 'SHORT', 0.15))],
    [
      broker.now() - 30 * MINUTE,
      () => {
        if (hasLongLists) {
          for (let count = 0; count < MORE_ENDED; count++) cancelOrder(books, wait(0.3));
          // The 43 waiting orders lie from 20% to 41% below the market, half a percentage point
          // apart.
          for (let count = 0; count < MORE_PENDING; count++) wait(0.2 + count / 200);
        }
        pending(broker, books, 'BTCUSD', 'LIMIT', 'LONG', 0.1, -0.08);
        pending(broker, books, 'ETHUSD', 'LIMIT', 'SHORT', 1, 0.12);
        books.favourites = ['BTCUSD', 'ETHUSD', 'SOLUSD'];
        Object.assign(account, { closeOnly, disabled });
      },
    ],
  ];
}

/** A price that lies that part above or below the present one and that of a trade, in a market that keeps far from it. */
function priceAway(broker: Broker, instrument: string, part: number, own?: number) {
  const { mid } = broker.market.quote(instrument, broker.now());
  // Takes the outer one of the two prices, so the result is beyond both. With a market at 102 and
  // a trade at 100, a part of 0.05 gives 107.1 and one of -0.04 gives 96.
  const reference = (part > 0 ? Math.max : Math.min)(mid, own ?? mid);
  return round(reference * (1 + part), broker.market.find(instrument)!.displayPrecision);
}

function pending(
  broker: Broker,
  books: Books,
  instrument: string,
  orderType: 'LIMIT' | 'STOP',
  direction: Direction,
  quantity: number,
  away: number,
  expiryTime?: number,
) {
  const price = priceAway(broker, instrument, away);
  return placeOrder(books, { instrument, orderType, direction, quantity, price, expiryTime }).id;
}

/** Puts a level beside the price and lets the minutes pass until the market has taken it, or closes the trade. */
function waitForLevel(broker: Broker, books: Books, id: string, level: 'takeProfit' | 'stopLoss') {
  // The trade must be open, or reading its fields throws.
  const { instrument, direction, price } = books.trades.find((trade) => trade.id === id)!;
  const { bid, offer } = broker.market.quote(instrument, broker.now());
  const { displayPrecision, tickSize } = broker.market.find(instrument)!;
  // True for the take profit of a long trade and the stop loss of a short one, the two levels
  // above the price.
  const up = (direction === 'LONG') === (level === 'takeProfit');
  // Starts from the outermost of bid, offer and opening price, so the level isn't reached at once.
  // Five ticks are 0.5 points for NAS100USD and 0.005 yen for GBPJPY.
  const reference = up ? Math.max(bid, offer, price) : Math.min(bid, offer, price);
  modifyTrade(books, id, { [level]: round(reference + (up ? 5 : -5) * tickSize, displayPrecision) });
  const start = broker.now();
  const isOpen = () => books.trades.some((trade) => trade.id === id);
  // Tries up to 199 minutes, one turn each, and stops once the trade is gone. With the close at
  // minute 200, a wait that begins at 15:01 ends by 18:21, and the account's next step must be
  // later than that.
  for (let minute = 1; minute < 200 && isOpen(); minute++) broker.backThen(start + minute * MINUTE, () => turn(books));
  if (isOpen()) broker.backThen(start + 200 * MINUTE, () => closeTrade(books, id));
}
