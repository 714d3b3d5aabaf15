/*
 * Checks the order validators at the edges of their limits, where strict and inclusive comparisons
 * differ. Most cases are table rows that state the input and the expected validity, error code and
 * allowed value. Because valid results also carry the limit, a row shows which rule produced the
 * result as well as whether the value passed.
 */
import { OrderType, Side } from '~/design-system';
import {
  balanceFieldValidator,
  priceValidator,
  unitToCurrencyCurrencyValidator,
  unitToCurrencyUnitValidator,
  type ValidationResult,
  volumeValidator,
} from './validators';

/**
 * Builds limits in the format the validators expect: strings of whole numbers, scaled by 1e8.
 * Rounding removes floating-point noise from the multiplication.
 */
const toScaledQuantity = (lots: number) => String(Math.round(lots * 1e8));
/**
 * Leaves out `allowedRange` to keep the table rows short.
 */
const summarizeResult = ({ valid, errorMessage, allowedValue }: ValidationResult) => [
  valid,
  errorMessage,
  allowedValue,
];

test('rejects an order that would increase the open position beyond the limit', () => {
  const bounds = {
    symbolVolumeMinExt: toScaledQuantity(0.01),
    symbolVolumeMaxExt: toScaledQuantity(9),
    symbolVolumeLimitExt: toScaledQuantity(10),
  };
  const check = (value: number, current?: number) =>
    volumeValidator({
      value,
      ...bounds,
      symbolVolumeCurrentExt: current === undefined ? undefined : toScaledQuantity(current),
    });
  // With 2 lots open and a limit of 10, 8 more fit but 8.5 don't. Without a current volume, the
  // limit is ignored and only the maximum of 9 applies, so 8.5 passes and 9.5 fails.
  expect([check(8, 2), check(8.5, 2), check(8.5), check(9.5)].map(({ valid }) => valid)).toEqual([
    true,
    false,
    true,
    false,
  ]);
  // The result reports the configured limit of 10, not the 8 lots that remain.
  expect(check(8.5, 2)).toMatchObject({ allowedRange: { min: 0.01, max: 9 }, allowedValue: 10 });
});

test.each([
  [Side.Sell, 1, 1, 0.01, [true, null, 0.01]],
  [Side.Sell, 0.99, 1, 0.01, [true, null, 0.01]],
  [Side.Sell, 0.995, 1, 0.01, [false, 'VOLUME_LESS_THAN_MIN_TRADE', 0.01]],
  [Side.Sell, 1.5, 1, 0.01, [false, 'MAX_SELL_LIMIT', 1]],
  // In floating-point arithmetic, 0.3 - 0.2 is slightly less than 0.1.
  [Side.Sell, 0.2, 0.3, 0.1, [true, null, 0.1]],
  [Side.Sell, 0.0005, 0.0005, 0.001, [true, null, 0.001]],
  [Side.Sell, 0.0003, 0.0005, 0.001, [false, 'INVALID_VOLUME', null]],
  [Side.Buy, 0.0005, 0.0005, 0.001, [false, 'INVALID_VOLUME', null]],
])(
  'for a %s order for %d coins with a holding of %d and a minimum of %d, returns the validation result %j',
  (side, value, position, minTradeSize, expected) => {
    // The checks run in order: quantity range, holding, remainder. Selling 0.995 of 1 leaves
    // 0.005, below the minimum of 0.01. A holding of 0.0005 lowers the minimum for a sale to
    // 0.0005, so selling all of it passes but selling 0.0003 fails, and a buy keeps the normal
    // minimum. Valid rows report the minimum trade size because the last successful check supplies
    // the result.
    const bounds = { symbolVolumeMinExt: toScaledQuantity(minTradeSize), symbolVolumeMaxExt: toScaledQuantity(100) };
    expect(summarizeResult(unitToCurrencyUnitValidator({ value, side, position, minTradeSize, ...bounds }))).toEqual(
      expected,
    );
  },
);

test.each([
  [Side.Buy, OrderType.Market, 995, [true, null, 995]],
  [Side.Buy, OrderType.Limit, 995.01, [false, 'NOT_EXCEED_AVAILABLE_CASH', 995]],
  [Side.Sell, OrderType.Market, 30_000, [true, null, 30_000]],
  [Side.Sell, OrderType.Market, 30_001, [false, 'NOT_EXCEED_AVAILABLE_HOLDING', 30_000]],
  [Side.Sell, OrderType.Limit, 99_999, [true, null, 99_999]],
])('for a %s %s order with a cash value of %d, returns the validation result %j', (side, type, value, expected) => {
  // Buys may use 1,000 - 5 = 995, and market sales are capped at 0.5 * 60,000 = 30,000. A limit
  // sale has no cap and reports its own value as allowed.
  const input = { value, side, type, balance: 1000, estimatedFee: 5, bid: 60_000, position: 0.5 };
  expect(summarizeResult(unitToCurrencyCurrencyValidator(input))).toEqual(expected);
});

test.each([
  ['TAKE_PROFIT', Side.Buy, OrderType.Market, 1.1, [false, 'TOO_LOW_TAKE_PROFIT_PRICE', 1.1]],
  ['TAKE_PROFIT', Side.Buy, OrderType.Market, 1.1001, [true, null, 1.1]],
  ['TAKE_PROFIT', Side.Sell, OrderType.Market, 1.0998, [false, 'TOO_HIGH_TAKE_PROFIT_PRICE', 1.0998]],
  ['STOP_LOSS', Side.Buy, OrderType.Market, 1.0998, [false, 'TOO_HIGH_STOP_LOSS_PRICE', 1.0998]],
  ['STOP_LOSS', Side.Sell, OrderType.Limit, 1.2, [false, 'TOO_LOW_STOP_LOSS_PRICE', 1.2]],
  ['STOP_LOSS', Side.Sell, OrderType.Limit, 1.2001, [true, null, 1.2]],
  ['TAKE_PROFIT', Side.Buy, OrderType.Market, 0, [false, 'NOT_POSITIVE_VALUE', null]],
  ['TAKE_PROFIT', Side.Buy, OrderType.Market, null, [null, null, null]],
] as const)(
  'for the %s price of a %s %s order at %s, returns the validation result %j',
  (section, side, type, fieldValue, expected) => {
    // Market orders are compared with the bid or offer and ignore the price of 1.2, while limit
    // orders use it. A value equal to the reference fails. Zero is rejected before any reference
    // is looked up, so that row has no allowed value.
    expect(
      summarizeResult(priceValidator({ section, side, type, fieldValue, price: 1.2, bid: 1.0998, offer: 1.1 })),
    ).toEqual(expected);
  },
);

test.each([
  [-1, 'NOT_POSITIVE_VALUE'],
  [0, 'VALUE_EQUAL_ZERO'],
  [0.5, null],
])('a take profit or stop loss of %d percent of the balance has the validation error %s', (value, code) => {
  // Zero has its own code, separate from the one for negative values.
  expect(balanceFieldValidator(value).errorMessage).toBe(code);
});
