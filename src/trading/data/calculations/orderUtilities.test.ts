/*
 * Covers the rounding, precision and cash conversion helpers with values where binary floating
 * point or a missing input could easily give a wrong result.
 */
import {
  calculatePrecision,
  ceilStep,
  getCurrencyAndUnitValues,
  numberFixedDecimals,
  roundStep,
} from './orderUtilities';

// 0.1200000001 is more than the tolerance of 1e-11 above 0.12, so it still rounds up to 0.13.
// 0.145 is exactly 14.5 steps in decimal arithmetic, and the half goes up to 0.15.
test.each([
  [0.123, 0.01, 0.13, 0.12],
  [0.12, 0.01, 0.12, 0.12],
  [0.1200000001, 0.01, 0.13, 0.12],
  [0.005, 0.01, 0.01, 0.01],
  [0.25, 0.1, 0.3, 0.3],
  [0.125, 0.01, 0.13, 0.13],
  [0.145, 0.01, 0.15, 0.15],
  [0.37, 0.05, 0.4, 0.35],
  [5, 1, 5, 5],
])(
  'rounding %d to a multiple of %d returns %d when rounding up, and %d when rounding to the nearest',
  (value, step, up, nearest) => {
    expect([ceilStep(value, step), roundStep(value, step)]).toEqual([up, nearest]);
  },
);

// A size of `undefined` or 0 falls back to the precision of the symbol, while Infinity gives 0.
// The size 0.0000001 needs plain decimal text, since JavaScript prints it as 1e-7.
test.each([
  [0.01, 'EURUSD', 2],
  [1000, 'EURUSD', 0],
  [0.0000001, 'BTCUSD', 7],
  [undefined, 'XAUUSD', 3],
  [0, 'xauusd', 2],
  [Infinity, 'EURUSD', 0],
])(
  'with a minimum trade size of %s, order quantities for %s have %i decimal places',
  (minTradeSize, symbol, decimals) => {
    expect(calculatePrecision(minTradeSize, symbol)).toBe(decimals);
  },
);

// Digits are cut off towards zero, so -1.239 becomes -1.23 and not -1.24.
test.each([
  [1.23456789, 4, 1.2345],
  [-1.239, 2, -1.23],
  [0.999, 0, 0],
  [0.00000083333333, 8, 0.00000083],
  [5, undefined, 5],
  [null, 2, null],
])('truncating %d to %s decimal places returns %d', (value, decimals, expected) => {
  expect(numberFixedDecimals(value, decimals)).toBe(expected);
});

test.each([
  [92, 0.002, 50_000, 0.92],
  [78, 0.002, 50_000, 0.78],
  [0.57, 0.19, 3, 1],
])(
  'converts %d in cash to %d coins and back at a price of %d and an exchange rate of %d',
  (cash, coins, price, homeRate) => {
    const pair = { unitToCurrencyCurrencyField: cash, unitToCurrencyUnitField: coins };
    // The rate passed in runs from home to quote currency, so it is the inverse of `homeRate`: 92
    // / 0.92 = 100 in the quote currency, which buys 100 / 50,000 = 0.002 coins. The exact
    // comparison fails if floating-point residue is left in the result.
    expect(getCurrencyAndUnitValues('CURRENCY', cash, price, 1 / homeRate)).toEqual(pair);
    expect(getCurrencyAndUnitValues('UNIT', coins, price, 1 / homeRate)).toEqual(pair);
    expect(getCurrencyAndUnitValues('UNIT', NaN, price, 1 / homeRate).unitToCurrencyUnitField).toBeNull();
  },
);
