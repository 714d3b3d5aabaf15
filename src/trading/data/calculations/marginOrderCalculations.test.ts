/*
 * Pins the order calculations to hand-worked numbers: pip and trade values in the home currency,
 * and the checks on volume, pending price and spot cash. The functions run without mocks, so the
 * rounding and the validators behind them are exercised too. Several cases sit exactly on a limit
 * and one step beyond it, so a changed comparison or a swapped bid and offer makes a test fail.
 */
import { OrderType, Side } from '~/design-system';
import {
  calculateOnePipValue,
  calculatePriceValidation,
  calculateTradeValue,
  calculateUnitToCurrencyPairValidations,
  calculateVolumeValidation,
} from './marginOrderCalculations';

/**
 * With one argument both sides share a rate. Pass two different rates where a test must show which
 * side is read.
 */
const createConversion = (bid: number, offer = bid) => ({
  bid,
  offer,
  bidGain: bid,
  bidLoss: bid,
  offerGain: offer,
  offerLoss: offer,
});
const EURUSD = { contractSize: 100_000, pipLocation: -4, displayPrecision: 5, minStopDistance: 5 };

// The metal row shows that a buy converts at the offer rate: 0.01 × 2 × 100 × 0.8 = 1.6 per pip,
// and at the mid price 1.3 × 2 × 100 × 0.8 = 208. A bid of 0 removes only the trade value, because
// the pip value needs no market price.
test.each([
  ['half a lot of EURUSD', 0.5, EURUSD, createConversion(0.92), 1.0852, 1.08532, 4.6, 49_921.96],
  ['two lots of a metal', 2, { contractSize: 100, pipLocation: -2 }, createConversion(0.5, 0.8), 1.25, 1.35, 1.6, 208],
  ['an instrument without a conversion rate', 1, EURUSD, undefined, 1.25, 1.35, undefined, undefined],
  ['an instrument without a price', 1, EURUSD, createConversion(0.92), 0, 1.35, 9.2, undefined],
  ['an order without an amount', 0, EURUSD, createConversion(0.92), 1.25, 1.35, undefined, undefined],
])(
  'calculates the total value of a market order and the value of one pip for %s',
  (_name, amount, instrument, homeConversion, bid, offer, pipValue, tradeValue) => {
    const order = { amount, instrument, homeConversion, side: Side.Buy };
    expect(calculateOnePipValue(order)).toBe(pipValue);
    expect(calculateTradeValue({ ...order, orderType: OrderType.Market, bid, offer })).toBe(tradeValue);
  },
);

test('uses the bid rate to convert the pip value of a sell order into the account currency', () => {
  const order = {
    amount: 2,
    instrument: { contractSize: 100, pipLocation: -2 },
    homeConversion: createConversion(0.5, 0.8),
  };
  // 0.01 × 2 × 100 × 0.5 = 1, whereas the offer rate would give 1.6.
  expect(calculateOnePipValue({ ...order, side: Side.Sell })).toBe(1);
});

// The minimum distance is 5 pips of 0.01, so 0.05, counted from the offer for a buy and from the
// bid for a sell: a buy limit may reach 140.003 - 0.05 = 139.953. A limit price exactly on the
// boundary passes, but a stop price on it fails.
test.each([
  [Side.Buy, OrderType.Limit, 139.953, null, 139.953],
  [Side.Buy, OrderType.Limit, 139.954, 'TOO_HIGH_LIMIT_ORDER_PRICE', 139.953],
  [Side.Buy, OrderType.Stop, 140.053, 'TOO_LOW_STOP_ORDER_PRICE', 140.053],
  [Side.Buy, OrderType.Stop, 140.054, null, 140.053],
  [Side.Sell, OrderType.Limit, 140.051, null, 140.051],
  [Side.Sell, OrderType.Stop, 139.951, 'TOO_HIGH_STOP_ORDER_PRICE', 139.951],
  [Side.Sell, OrderType.Stop, -1, 'NOT_POSITIVE_VALUE', null],
])(
  'for a %s %s order at the price %d, the validation error is %s',
  (side, orderType, price, errorMessage, allowedValue) => {
    const instrument = { displayPrecision: 3, pipLocation: -2, minStopDistance: 5 };
    const result = calculatePriceValidation({ price, orderType, side, instrument, bid: 140.001, offer: 140.003 });
    expect(result).toMatchObject({ errorMessage, allowedValue });
  },
);

test('assumes prices with five decimal places for instruments without a display precision', () => {
  const order = {
    orderType: OrderType.Limit,
    side: Side.Buy,
    instrument: { minStopDistance: 5 },
    bid: 1.0852,
    offer: 1.0853,
  };
  const check = (price: number) => calculatePriceValidation({ ...order, price });
  // The pip falls back to the fifth decimal place, so the highest buy limit is 1.0853 - 5 ×
  // 0.00001 = 1.08525.
  expect([check(1.08525).valid, check(1.08526).valid, check(2).allowedValue]).toEqual([true, false, 1.08525]);
});

test('accepts only order quantities within the limits of the instrument', () => {
  // The position limit of 20 is lower than the trade limit of 50, so it caps a single order. An
  // amount of 0 is not judged at all, hence `null` instead of `false`.
  const instrument = { minTradeSize: 0.07, maxTradeSize: 50, maxPositionSize: 20 };
  const check = (amount: number) => calculateVolumeValidation({ amount, instrument });
  expect([0.06, 0.07, 20, 20.01, 0].map((amount) => check(amount).valid)).toEqual([false, true, true, false, null]);
  expect(check(21)).toMatchObject({ errorMessage: 'INVALID_VOLUME', allowedRange: { min: 0.07, max: 20 } });
});

test('does not allow crypto orders that exceed the available cash or coins', () => {
  const order = {
    unitToCurrencyField: 'CURRENCY' as const,
    price: 50_000,
    conversionRate: 1 / 0.8,
    instrument: { minTradeSize: 0.001, maxTradeSize: 10, maxPositionSize: 10, displayPrecision: 2 },
    bid: 50_000,
    balance: 1000,
    position: 0.1,
    estimatedFee: 10,
  };
  const buy = { ...order, side: Side.Buy, orderType: OrderType.Limit };
  // A fee of 10 in the quote currency is 8 in the home currency.
  expect(calculateUnitToCurrencyPairValidations({ ...buy, unitToCurrencyValue: 992 })?.currency.valid).toBe(true);
  // 993 plus the converted fee of 8 is 1001, which exceeds the balance of 1000.
  expect(calculateUnitToCurrencyPairValidations({ ...buy, unitToCurrencyValue: 993 })?.currency.allowedValue).toBe(992);
  const sell = { ...order, side: Side.Sell, orderType: OrderType.Market };
  // The bid is 50,000 / 1.25 = 40,000 in the home currency, so 0.1 coins are worth at most 4000.
  expect(calculateUnitToCurrencyPairValidations({ ...sell, unitToCurrencyValue: 4001 })?.currency.allowedValue).toBe(
    4000,
  );
  expect(calculateUnitToCurrencyPairValidations({ ...sell, unitToCurrencyValue: 0 })).toBeNull();
});
