/*
 * Runs `recalculateRiskManagementFields` over a table of orders, each with one edited input and
 * its value, and compares the other values and the validation result. The cases start from a few
 * shared orders and change only the properties that matter to them. Besides ordinary conversions,
 * they cover what is left out of the result when the entry price, market prices, conversion rate
 * or balance is missing.
 */
import { OrderType, Side, TradingInputType } from '~/design-system';
import {
  recalculateRiskManagementFields,
  type RiskManagementCalculationInput,
  type RiskManagementCalculationResult,
} from './recalculateRiskManagementFields';

const { Pips, Price, Percent, HomeCurrency } = TradingInputType;
/**
 * All rates are 0.9, so an expected amount is 0.9 times the amount in quote currency, for gains
 * and losses alike.
 */
const conversionFactors = { bid: 0.9, offer: 0.9, bidGain: 0.9, bidLoss: 0.9, offerGain: 0.9, offerLoss: 0.9 };

/** Buy market order for 0.1 lots of EURUSD, on an account with a balance of 5000. */
const buy: RiskManagementCalculationInput = {
  segmentType: 'takeProfit',
  orderType: OrderType.Market,
  side: Side.Buy,
  bid: 1.1,
  offer: 1.1002,
  volume: 0.1,
  contractSize: 100_000,
  pipLocation: -4,
  homeConversion: conversionFactors,
  balance: 5000,
};
/**
 * Distances start at the entry price of 1.095 instead of the market, so 30 pips lead to 1.098.
 */
const buyLimit = { ...buy, orderType: OrderType.Limit, price: 1.095 };
/**
 * Open trade, bought at 1.1, with the bid 50 pips higher. A stop loss of 25 pips is 1.0975,
 * counted from 1.1 and not from the current price.
 */
const longTrade = { ...buy, orderType: undefined, price: 1.1, bid: 1.105, offer: 1.1052 };
/**
 * Sold at 1.1, the price taken over from `longTrade`. A take profit of 1.095 would gain 50 pips
 * but equals the offer, so it is expected to be rejected.
 */
const shortTrade = { ...longTrade, side: Side.Sell, bid: 1.0948, offer: 1.095 };
const stopLoss = { segmentType: 'stopLoss' } as const;

/** Returns the pips, price, amount, percentage and validation result. */
const getResultValues = (result: RiskManagementCalculationResult | undefined) =>
  result && [
    result.calculatedPips,
    result.calculatedPrice,
    result.calculatedHomeCurrency,
    result.calculatedPercent,
    result.priceValidation?.errorMessage ?? result.priceValidation?.valid,
  ];
/**
 * As an expected result, marks a value that is left out. In the last place, it means that no price
 * was validated.
 */
const none = undefined;

// Expected results are in the order of `getResultValues`, with `none` for the edited input itself.
// For example, an amount of 18 is 18 / 0.9 = 20 in quote currency. Divided by 0.1 * 100,000 units,
// that is a distance of 0.002, so 20 pips and a price of 1.1002 + 0.002 = 1.1022.
test.each<[string, RiskManagementCalculationInput, TradingInputType, number, unknown[]]>([
  ['a take profit in pips at the market price', buy, Pips, 15, [none, 1.1017, 13.5, 0.27, true]],
  [
    'a stop loss in pips, measured from the offer',
    { ...buy, ...stopLoss },
    Pips,
    15,
    [none, 1.0987, -13.5, -0.27, true],
  ],
  [
    'a stop loss as a price, measured from the bid',
    { ...buy, ...stopLoss },
    Price,
    1.0987,
    [13, none, -13.5, -0.27, true],
  ],
  ['a take profit as an amount', buy, HomeCurrency, 18, [20, 1.1022, none, 0.36, true]],
  ['a stop loss as an amount', { ...buy, ...stopLoss }, HomeCurrency, -18, [20, 1.0982, none, -0.36, true]],
  [
    'a stop loss with a profit',
    { ...buy, ...stopLoss },
    HomeCurrency,
    18,
    [-20, 1.1022, none, 0.36, 'TOO_HIGH_STOP_LOSS_PRICE'],
  ],
  ['a take profit as a percentage', buy, Percent, 0.36, [20, 1.1022, 18, none, true]],
  ['the take profit of a limit order', buyLimit, Pips, 30, [none, 1.098, 27, 0.54, true]],
  ['a limit order without a price', { ...buyLimit, price: none }, Pips, 30, [none, none, none, none, none]],
  ['a take profit below the offer', buy, Price, 1.099, [-12, none, -10.8, -0.22, 'TOO_LOW_TAKE_PROFIT_PRICE']],
  [
    'the stop loss of a trade with a profit',
    { ...longTrade, ...stopLoss },
    Pips,
    25,
    [none, 1.0975, -22.5, -0.45, true],
  ],
  ['a level at the opening price', { ...longTrade, ...stopLoss }, Price, 1.1, [0, none, 0, none, true]],
  [
    'an invalid take profit of a short trade',
    shortTrade,
    Price,
    1.095,
    [50, none, 45, 0.9, 'TOO_HIGH_TAKE_PROFIT_PRICE'],
  ],
  ['a market without prices', { ...buy, bid: 0, offer: 0 }, Pips, 15, [none, none, none, none, none]],
  [
    'a price without a conversion rate',
    { ...longTrade, homeConversion: none },
    Price,
    1.11,
    [100, none, none, none, true],
  ],
  [
    'an amount without a conversion rate',
    { ...longTrade, homeConversion: none },
    HomeCurrency,
    90,
    [none, none, none, 1.8, none],
  ],
  [
    'a conversion rate of 0',
    { ...longTrade, homeConversion: { ...conversionFactors, bidGain: 0 } },
    Price,
    1.11,
    [100, none, none, none, true],
  ],
  [
    'profits in the account currency',
    { ...longTrade, homeConversion: none, isHomeCurrency: true },
    Price,
    1.11,
    [100, none, 100, 2, true],
  ],
  ['a price without a balance', { ...longTrade, balance: none }, Price, 1.11, [100, none, 90, none, true]],
  ['a percentage without a balance', { ...longTrade, balance: none }, Percent, 1.8, [none, none, none, none, none]],
  ['a price of 0', longTrade, Price, 0, [-11000, none, -9900, -198, 'NOT_POSITIVE_VALUE']],
])(
  'calculates the remaining fields of a take profit or stop loss from the edited one (%s)',
  (_name, order, activeField, segmentValue, expected) => {
    expect(getResultValues(recalculateRiskManagementFields({ ...order, activeField, segmentValue }))).toEqual(expected);
  },
);
