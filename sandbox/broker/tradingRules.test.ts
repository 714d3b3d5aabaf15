/*
 * Checks the pure trading rules against one fixed quote, instrument and order book. The tables
 * mostly pair values on either side of a limit, so they show whether the limit itself counts. Long
 * orders are measured against the offer and short ones against the bid; for closing a trade it is
 * the other way round.
 */
import {
  calculateProfit,
  fillFromBook,
  getAveragePrice,
  getLevelsError,
  getPendingPriceError,
  getQuantityError,
  getTriggeredLevel,
  isOrderPriceReached,
} from './tradingRules';

/**
 * The spread of 0.00015 makes a rule that uses the wrong side of the quote fail.
 */
const eurUsdQuote = { instrument: 'EURUSD', timestamp: 0, bid: 1.08512, offer: 1.08527, mid: 1.085195 };
const eurUsdInstrument = {
  minStopDistance: 5,
  pipLocation: -4,
  displayPrecision: 5,
  contractSize: 100_000,
  minTradeSize: 0.01,
  maxTradeSize: 50,
  maxPositionSize: 40,
  step: 0.01,
};

const book = [
  { price: 1.1, liquidity: 10 },
  { price: 1.2, liquidity: 20 },
];

// The book holds 30 units, so an order for 50 is filled in part: (10 * 1.1 + 20 * 1.2) / 30 =
// 1.16667.
test.each([
  [4, 4, 1.1],
  [10, 10, 1.1],
  [20, 20, 1.15],
  [50, 30, 1.16667],
])('for an order of %d units, fills %d units at an average price of %d', (requested, quantity, price) => {
  const fills = fillFromBook(book, requested);
  expect(fills.reduce((sum, fill) => sum + fill.quantity, 0)).toBe(quantity);
  expect(getAveragePrice(fills, 5)).toBe(price);
});

const conversionRates = { bid: 0.9, offer: 0.92 };

// 0.1 lots are 10,000 units, so a move of 0.0051 is worth 51. A gain becomes 51 * 0.9 = 45.9 and a
// loss 51 * 0.92 = 46.92. Without rates the amount stays unconverted.
test.each([
  ['LONG', 1.08, 1.0851, conversionRates, 45.9],
  ['LONG', 1.0851, 1.08, conversionRates, -46.92],
  ['SHORT', 1.0851, 1.08, conversionRates, 45.9],
  ['SHORT', 1.08, 1.0851, undefined, -51],
] as const)(
  'converts gains at the bid rate and losses at the offer rate for a %s trade from %d to %d',
  (direction, from, to, rates, profit) => {
    expect(calculateProfit(eurUsdInstrument, { direction, price: from, quantity: 0.1 }, to, rates, 'EUR')).toBe(profit);
  },
);

test.each([
  ['LIMIT', 'LONG', 1.08527, true],
  ['LIMIT', 'LONG', 1.08526, false],
  ['STOP', 'LONG', 1.08527, true],
  ['STOP', 'LONG', 1.08528, false],
  ['LIMIT', 'SHORT', 1.08512, true],
  ['LIMIT', 'SHORT', 1.08513, false],
  ['STOP', 'SHORT', 1.08512, true],
  ['STOP', 'SHORT', 1.08511, false],
] as const)(
  'reports whether the market has reached the price of a pending order (%s %s at %d: %s)',
  (type, direction, price, reached) => {
    expect(isOrderPriceReached({ type, direction, price }, eurUsdQuote)).toBe(reached);
  },
);

// The minimum distance is 5 pips, or 0.0005. A limit order may be exactly that far away (1.08527 -
// 0.0005 = 1.08477), but a stop order must be farther: 1.08577 is rejected and 1.08578 accepted.
test.each([
  ['LIMIT', 'LONG', 1.08477, undefined],
  ['LIMIT', 'LONG', 1.08478, 'INVALID_PRICE'],
  ['LIMIT', 'SHORT', 1.08562, undefined],
  ['LIMIT', 'SHORT', 1.08561, 'INVALID_PRICE'],
  ['STOP', 'LONG', 1.08578, undefined],
  ['STOP', 'LONG', 1.08577, 'INVALID_PRICE'],
  ['STOP', 'SHORT', 1.08461, undefined],
  ['STOP', 'SHORT', 1.08462, 'INVALID_PRICE'],
  ['LIMIT', 'LONG', 0, 'INVALID_PRICE'],
] as const)(
  'for a pending %s %s order at the price %d, returns the validation error %s',
  (type, direction, price, error) => {
    expect(getPendingPriceError(eurUsdInstrument, { type, direction, price }, eurUsdQuote)).toBe(error);
  },
);

// In the last row the offer has reached both levels, and the stop loss takes precedence.
test.each([
  ['LONG', 1.08512, undefined, 'TAKE_PROFIT'],
  ['LONG', 1.08513, 1.08511, undefined],
  ['LONG', undefined, 1.08512, 'STOP_LOSS'],
  ['SHORT', 1.08527, undefined, 'TAKE_PROFIT'],
  ['SHORT', 1.08526, 1.08528, undefined],
  ['SHORT', 1.09, 1.08, 'STOP_LOSS'],
] as const)(
  'for a %s trade with take profit %s and stop loss %s, returns %s as the level that the market has reached',
  (direction, takeProfit, stopLoss, type) => {
    expect(getTriggeredLevel({ direction, takeProfit, stopLoss }, eurUsdQuote)).toBe(type);
  },
);

// A level equal to the current price is rejected.
test.each([
  ['LONG', 1.1, 1.0, undefined],
  ['LONG', 1.05, undefined, 'INVALID_STOPS'],
  ['SHORT', 1.0, 1.1, undefined],
  ['SHORT', undefined, 1.05, 'INVALID_STOPS'],
] as const)(
  'for a %s trade at 1.05 with take profit %s and stop loss %s, returns the validation error %s',
  (direction, takeProfit, stopLoss, error) => {
    expect(getLevelsError(direction, { takeProfit, stopLoss }, 1.05)).toBe(error);
  },
);

// 0.29 guards against rounding errors, as 0.29 * 100 is slightly less than 29 in floating point.
// The upper limit here is the position size of 40, although a single trade could have 50.
test.each([
  [0.01, undefined],
  [0.29, undefined],
  [40, undefined],
  [0.005, 'INVALID_VOLUME'],
  [0.015, 'INVALID_VOLUME'],
  [40.01, 'INVALID_VOLUME'],
])('for an order quantity of %d, returns the validation error %s', (quantity, error) => {
  expect(getQuantityError(eurUsdInstrument, quantity)).toBe(error);
});
