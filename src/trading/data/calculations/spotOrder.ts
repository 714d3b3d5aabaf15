import { type OrderType, type Side } from '~/design-system';
import { product, sum } from './decimal';
import { isMarketOrder, isSideBuy, numberFixedDecimals } from './orderUtilities';

/** The commission on coins at a price; null when no rate is known. */
export function getInstrumentCommissionFee(units: number, price: number, percent?: number | null): number | null {
  if (percent == null || !Number.isFinite(percent) || percent < 0) return null;
  return product(units, price, percent, 0.01);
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
};

const empty: SpotOrderEstimates = {
  estimatedFees: null,
  estimatedProceeds: null,
  estimatedTotal: null,
  estimatedFee: 0,
};

/** What a spot order will cost or bring, in the instrument's quote currency. */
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
}: SpotOrder): SpotOrderEstimates {
  const marketPrice = isSideBuy(side) ? offer : bid;
  if (!volume || !(volume > 0) || !marketPrice) return empty;

  const units = product(volume, contractSize);
  const orderPrice = isMarketOrder(orderType) ? marketPrice : price;
  const value = orderPrice ? product(units, orderPrice) : 0;
  const fee = getInstrumentCommissionFee(
    units,
    orderPrice && orderPrice > 0 ? orderPrice : marketPrice,
    instrumentCommissionPercent,
  );
  const total = value === 0 ? 0 : sum(value, isSideBuy(side) ? (fee ?? 0) : -(fee ?? 0));

  const estimatedFees = numberFixedDecimals(fee, displayPrecision);
  return {
    estimatedFees,
    estimatedProceeds: numberFixedDecimals(value, displayPrecision),
    estimatedTotal: numberFixedDecimals(total, displayPrecision),
    estimatedFee: estimatedFees ?? 0,
  };
}
