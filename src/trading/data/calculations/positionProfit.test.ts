/*
 * Checks how open trades are valued at the closing price, first one by one and then as a total.
 * The cases share one quote, and most pass it to both the single-trade and the summing function,
 * so the two must agree on when an amount is unknown. Conversion factors are added to the quote
 * only where a case needs them.
 */
import { type TradeDirection } from '../enumerations/trading';
import { calculateOpenPositionsProfitLoss, calculatePositionMetrics } from './positionProfit';

const EURUSD = { contractSize: 100_000, pipLocation: -4, profitCurrency: 'USD' };
/**
 * The four gain and loss factors differ from each other and from 1, so a wrong pick shows in the
 * result: a long gain of 10 gives 8 through `bidGain`, and a short loss of 10 gives -15 through
 * `offerLoss`.
 */
const homeConversion = { bid: 1, offer: 1, bidGain: 0.8, bidLoss: 0.9, offerGain: 1.25, offerLoss: 1.5 };
/**
 * Longs close at the bid and shorts at the offer. A long from 1.1 gains 0.001, which is 10 USD for
 * 0.1 lots of 100,000.
 */
const price = { instrument: 'EURUSD', bids: [{ price: 1.101 }], offers: [{ price: 1.1012 }] };

test.each<[TradeDirection, number, number, number]>([
  ['LONG', 1.1, 10, 8],
  ['LONG', 1.102, -10, -9],
  ['SHORT', 1.1022, 10, 12.5],
  ['SHORT', 1.1002, -10, -15],
])(
  'a %s trade opened at %d has a profit of %d in the quote currency and %d in the home currency',
  (direction, entry, plInQuote, plInHome) => {
    const trade = { direction, price: entry, quantity: 0.1 };
    expect(calculatePositionMetrics(trade, { ...price, homeConversion }, EURUSD)).toMatchObject({
      plInQuote,
      plInHome,
    });
  },
);

test.each([
  [10, 'it is already in the home currency', price, 'USD'],
  [10, 'no home currency is specified', price, undefined],
  [undefined, 'the home currency is different', price, 'EUR'],
  [undefined, 'there is no closing price', { ...price, bids: [] }, 'USD'],
])('without an exchange rate, the profit of a trade is %p if %s', (expected, _condition, current, homeCurrency) => {
  const trade = { direction: 'LONG' as const, price: 1.1, quantity: 0.1 };
  expect(calculatePositionMetrics(trade, current, EURUSD, homeCurrency).plInHome).toBe(expected);
  // With a single trade, the sum equals that trade's profit, and an undefined profit makes the
  // total undefined instead of counting as zero.
  expect(calculateOpenPositionsProfitLoss([trade], current, EURUSD, homeCurrency).totalProfitLoss).toBe(expected);
});

test('returns no profit amount for a trade whose instrument is no longer listed', () => {
  const trade = { direction: 'LONG' as const, price: 1.102, quantity: 0.1 };
  const { plInQuote, plInHome } = calculatePositionMetrics(trade, price, undefined, 'USD');
  expect(plInHome).toBeUndefined();
  expect(plInQuote).toBeLessThan(0);
  const total = calculateOpenPositionsProfitLoss([trade], price, undefined, 'USD');
  expect(total.totalProfitLoss).toBeUndefined();
  // The unknown contract size cancels out of the ratio: -0.0001 / 0.1102 is about -0.0907%.
  expect(total.totalProfitLossPercentage).toBeCloseTo(-0.0907, 4);
  // An instrument that is present but has no contract size falls back to 1, so an amount is still
  // returned.
  expect(calculatePositionMetrics(trade, price, { profitCurrency: 'USD' }, 'USD').plInHome).toBe(-0.0001);
});

test('adds up the profits of long and short trades', () => {
  const factors = { bid: 0.9, offer: 0.9, bidGain: 0.9, bidLoss: 0.9, offerGain: 0.9, offerLoss: 0.9 };
  const trades = [
    { direction: 'LONG' as const, price: 1.1, quantity: 0.1 },
    { direction: 'SHORT' as const, price: 1.105, quantity: 0.2 },
  ];
  // The long gains 10 and the short gains 0.0038 * 0.2 * 100,000 = 76. Converted, that is 86 * 0.9
  // = 77.4.
  expect(calculateOpenPositionsProfitLoss(trades, { ...price, homeConversion: factors }, EURUSD).totalProfitLoss).toBe(
    77.4,
  );
  expect(calculateOpenPositionsProfitLoss([], price, EURUSD)).toEqual({ totalProfitLoss: 0 });
});
