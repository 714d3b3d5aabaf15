/*
 * Tests the merging of price updates into a quote and the daily change calculated from it, using
 * plain values without a GraphQL session.
 */
import { applyBookUpdate, calculateDailyPriceChanges } from './bookUpdates';

const previousQuote = { bid: 1.1, offer: 1.1002, dailyClose: 1.1, last: 1.1001, priceMovement: 'NONE' } as const;

// The previous mid price is 1.1001. A bid of 1.0998 and an offer of 1.1 lower it to 1.0999, hence
// DOWN; 1.0999 and 1.1003 leave it unchanged, so the previous movement stays.
test.each([
  ['a higher bid only', { bid: 1.1001, offer: 1.1002, priceMovement: 'UP' }, { bid: 1.1001 }],
  ['a lower mid price', { priceMovement: 'DOWN' }, { bid: 1.0998, offer: 1.1 }],
  ['a wider spread with the same mid price', { priceMovement: 'NONE' }, { bid: 1.0999, offer: 1.1003 }],
  ['an update that contains only null values', previousQuote, { bid: null, offer: null, last: null }],
])('after %s, the quote contains %j', (_, expected, update) => {
  expect(applyBookUpdate(previousQuote, update)).toMatchObject(expected);
});

// In the first row, 1.105 - 1.1 = 0.005, which is 50 pips of 0.0001 and 0.4545% of the close,
// rounded to 0.45. A close of 0 counts as missing, which avoids dividing by zero.
test.each([
  [{ last: 1.105, dailyClose: 1.1 }, -4, { pips: 50, percentage: 0.45, dailyPriceMovement: 'UP' }],
  [{ last: 149.9, dailyClose: 150 }, -2, { pips: -10, percentage: -0.07, dailyPriceMovement: 'DOWN' }],
  [{ last: 5, dailyClose: 5 }, 0, { pips: 0, percentage: 0, dailyPriceMovement: 'NONE' }],
  [{ last: 5, dailyClose: 0 }, 0, { pips: 0, percentage: 0, dailyPriceMovement: 'NONE' }],
  [{ last: 5 }, 0, { pips: 0, percentage: 0, dailyPriceMovement: 'NONE' }],
] as const)(
  'for the quote %j with pip location %s, returns the daily price change %j',
  (quote, pipLocation, expected) => {
    expect(calculateDailyPriceChanges(quote, pipLocation)).toEqual(expected);
  },
);
