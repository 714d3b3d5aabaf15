/*
 * Checks the estimates for half a coin at a bid of 190 and an offer of 200, with amounts truncated
 * to two decimals.
 */
import { OrderType, Side } from '~/design-system';
import { calculateSpotOrderEstimates } from './calculateSpotOrderEstimates';

// The market sale is worth 0.5 × 190 = 95 with a fee of 0.475. The total 94.525 is truncated to
// 94.52; subtracting the truncated fee of 0.47 would give 94.53. A limit order without a price has
// no value yet, but its fee is still estimated from the offer.
test.each([
  [Side.Buy, OrderType.Market, undefined, 0.5, { estimatedProceeds: 100, estimatedFees: 0.5, estimatedTotal: 100.5 }],
  [Side.Sell, OrderType.Market, undefined, 0.5, { estimatedProceeds: 95, estimatedFees: 0.47, estimatedTotal: 94.52 }],
  [Side.Sell, OrderType.Limit, 210, 0.5, { estimatedProceeds: 105, estimatedFees: 0.52, estimatedTotal: 104.47 }],
  [Side.Buy, OrderType.Limit, undefined, 0.5, { estimatedProceeds: 0, estimatedFees: 0.5, estimatedTotal: 0 }],
  [Side.Buy, OrderType.Market, undefined, undefined, { estimatedFees: null, estimatedFee: 0, estimatedTotal: 100 }],
  [Side.Buy, OrderType.Market, undefined, 0, { estimatedFees: 0, estimatedTotal: 100 }],
])(
  'estimates the proceeds, fees and total of a %s %s order with the price %s and a commission of %s percent',
  (side, orderType, price, instrumentCommissionPercent, expected) => {
    const order = { volume: 0.5, bid: 190, offer: 200, displayPrecision: 2, side, orderType, price };
    expect(calculateSpotOrderEstimates({ ...order, instrumentCommissionPercent })).toMatchObject(expected);
  },
);
