import { type OrderType, type Side } from '~/design-system';
import { addDecimals, multiplyDecimals } from './decimal';
import { isMarketOrder, isSideBuy, numberFixedDecimals } from './orderUtilities';

/** The commission on coins at a price; null when no rate is known. */
export function getInstrumentCommissionFee(units: number, price: number, percent?: number | null): number | null {
  if (percent == null || !Number.isFinite(percent) || percent < 0) return null;
  return multiplyDecimals(units, price, percent, 0.01);
}

export type SpotOrderEstimates = {
  estimatedFees: number | null;
  /** What the coins are worth. */
  estimatedProceeds: number | null;
  /** What a buyer pays and a seller gets. */
  estimatedTotal: number | null;
  /** The fee as a number, for checks. */
  estimatedFee: number;
};

export type SpotOrder = {
  /** Coins. */
  volume?: number | null;
  orderType: OrderType | undefined;
  side: Side | undefined;
  bid?: number | null;
  offer?: number | null;
  /** Of a pending order. */
  price?: number | null;
  displayPrecision?: number;
  contractSize?: number;
  instrumentCommissionPercent?: number | null;
  /** The account's currency per unit of the quote currency; without it the estimates are in that. */
  homeRate?: number;
};

const emptyEstimates: SpotOrderEstimates = {
  estimatedFees: null,
  estimatedProceeds: null,
  estimatedTotal: null,
  estimatedFee: 0,
};

/** What a spot order will cost or bring. */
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

  // Converted before they are cut: the other way round, what was cut off would grow.
  const toDisplayAmount = (amount: number) => numberFixedDecimals(multiplyDecimals(amount, homeRate), displayPrecision);
  const estimatedFees = fee === null ? null : toDisplayAmount(fee);
  return {
    estimatedFees,
    estimatedProceeds: toDisplayAmount(value),
    estimatedTotal: toDisplayAmount(total),
    estimatedFee: estimatedFees ?? 0,
  };
}
