import { type OrderType, type Side } from '~/design-system';
import { addDecimals, multiplyDecimals } from './decimal';
import { isMarketOrder, isSideBuy, numberFixedDecimals } from './orderUtilities';

/** Returns the commission for trading coins at the given price, or null if `percent` is missing or invalid. */
export function getInstrumentCommissionFee(units: number, price: number, percent?: number | null): number | null {
  if (percent == null || !Number.isFinite(percent) || percent < 0) return null;
  return multiplyDecimals(units, price, percent, 0.01);
}

export type SpotOrderEstimates = {
  estimatedFees: number | null;
  /** Value of the coins, excluding the fee. */
  estimatedProceeds: number | null;
  /** Amount that the buyer pays, including the fee, or that the seller receives after the fee is deducted. */
  estimatedTotal: number | null;
  /** Like `estimatedFees`, but 0 instead of null. Used for validation. */
  estimatedFee: number;
};

export type SpotOrder = {
  /** Number of coins. */
  volume?: number | null;
  orderType: OrderType | undefined;
  side: Side | undefined;
  bid?: number | null;
  offer?: number | null;
  /** Price of a pending order. */
  price?: number | null;
  displayPrecision?: number;
  contractSize?: number;
  instrumentCommissionPercent?: number | null;
  /** Conversion rate from quote to account currency. If omitted, the estimates are in the quote currency. */
  homeRate?: number;
};

const emptyEstimates: SpotOrderEstimates = {
  estimatedFees: null,
  estimatedProceeds: null,
  estimatedTotal: null,
  estimatedFee: 0,
};

export function calculateSpotOrderEstimates({
  volume,
  orderType,
  side,
  bid,
  offer,
  price,
  displayPrecision,
  contractSize = 1,
  instrumentCommissionPercent,
  homeRate = 1,
}: SpotOrder): SpotOrderEstimates {
  const marketPrice = isSideBuy(side) ? offer : bid;
  if (!volume || !(volume > 0) || !marketPrice) return emptyEstimates;

  const units = multiplyDecimals(volume, contractSize);
  const orderPrice = isMarketOrder(orderType) ? marketPrice : price;
  const value = orderPrice ? multiplyDecimals(units, orderPrice) : 0;
  const fee = getInstrumentCommissionFee(
    units,
    orderPrice && orderPrice > 0 ? orderPrice : marketPrice,
    instrumentCommissionPercent,
  );
  const total = value === 0 ? 0 : addDecimals(value, isSideBuy(side) ? (fee ?? 0) : -(fee ?? 0));

  // Convert before truncating, because the conversion would otherwise magnify the truncation error.
  const toDisplayAmount = (amount: number) => numberFixedDecimals(multiplyDecimals(amount, homeRate), displayPrecision);
  const estimatedFees = fee === null ? null : toDisplayAmount(fee);
  return {
    estimatedFees,
    estimatedProceeds: toDisplayAmount(value),
    estimatedTotal: toDisplayAmount(total),
    estimatedFee: estimatedFees ?? 0,
  };
}
