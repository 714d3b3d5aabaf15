import {
  DEFAULT_CRYPTO_PRECISION,
  DEFAULT_CURRENCY_DECIMALS,
  DEFAULT_INSTRUMENT_PRECISION,
  OrderType,
  type Side,
} from '~/design-system';
import { type UnitToCurrencyField } from '../enumerations/trading';
import { type InstrumentDetails } from '../instruments/InstrumentDetails';
import { type HomeConversion } from '../prices/InstrumentPrice';
import { multiplyDecimals, roundToDecimals, toDecimalString } from './decimal';
import {
  getCurrencyAndUnitValues,
  isMarketOrder,
  isSideBuy,
  numberFixedDecimals,
  UNITS_TO_LOTS,
} from './orderUtilities';
import { getPipsMultiplier } from './pips';
import {
  marginPendingOrderPriceValidator,
  noValidation,
  unitToCurrencyCurrencyValidator,
  unitToCurrencyUnitValidator,
  type ValidationResult,
  volumeValidator,
} from './validators';

type Nullish = null | undefined;
type Amount = number | Nullish;

/** Returns the conversion rate from quote to home currency for an order on the given side. */
export function getHomeRate(side: Side | undefined, homeConversion: HomeConversion | Nullish): number | undefined {
  const rate = isSideBuy(side) ? homeConversion?.offer : homeConversion?.bid;
  return rate && rate > 0 ? rate : undefined;
}

const roundPositiveAmount = (value: number): number | undefined =>
  value > 0 ? roundToDecimals(value, DEFAULT_CURRENCY_DECIMALS) : undefined;

/** Returns an order's pip value in the home currency. */
export function calculateOnePipValue({
  amount,
  instrument,
  homeConversion,
  side,
}: {
  amount: Amount;
  instrument: Pick<InstrumentDetails, 'pipLocation' | 'contractSize'> | Nullish;
  homeConversion: HomeConversion | Nullish;
  side: Side | undefined;
}): number | undefined {
  const homeRate = getHomeRate(side, homeConversion);
  if (!amount || instrument?.pipLocation === undefined || !homeRate) return undefined;
  const pip = getPipsMultiplier(instrument.pipLocation);
  return roundPositiveAmount(multiplyDecimals(pip, amount, instrument.contractSize || 1, homeRate));
}

/**
 * Returns an order's value in the home currency, based on the mid price for market orders and the order price for
 * pending orders.
 */
export function calculateTradeValue({
  amount,
  price,
  orderType,
  instrument,
  homeConversion,
  side,
  bid,
  offer,
}: {
  amount: Amount;
  price?: Amount;
  orderType?: OrderType;
  instrument: Pick<InstrumentDetails, 'contractSize'> | Nullish;
  homeConversion: HomeConversion | Nullish;
  side: Side | undefined;
  bid: Amount;
  offer: Amount;
}): number | undefined {
  const homeRate = getHomeRate(side, homeConversion);
  if (!amount || !instrument || !homeRate || !bid || !offer) return undefined;
  const reference = isMarketOrder(orderType) ? (bid + offer) / 2 : price;
  if (!reference) return undefined;
  return roundPositiveAmount(multiplyDecimals(reference, amount, instrument.contractSize || 1, homeRate));
}

export type TradeSizeLimits = Pick<InstrumentDetails, 'minTradeSize' | 'maxTradeSize' | 'maxPositionSize'>;

const toScaledQuantity = (quantity: number | undefined) =>
  toDecimalString(multiplyDecimals(quantity ?? 0, UNITS_TO_LOTS));

/** Returns the largest quantity allowed in one order. */
export const getMaxVolume = ({ maxTradeSize, maxPositionSize }: TradeSizeLimits): number =>
  Math.min(maxTradeSize ?? Infinity, maxPositionSize ?? Infinity);

function getVolumeBounds(limits: TradeSizeLimits) {
  const { minTradeSize, maxPositionSize } = limits;
  return {
    symbolVolumeMinExt: toScaledQuantity(minTradeSize),
    symbolVolumeMaxExt: toScaledQuantity(getMaxVolume(limits)),
    symbolVolumeLimitExt: toScaledQuantity(maxPositionSize),
  };
}

export function calculateVolumeValidation({
  amount,
  instrument,
}: {
  amount: Amount;
  instrument: TradeSizeLimits | Nullish;
}): ValidationResult {
  if (!amount || !(amount > 0) || !instrument) return noValidation();
  return volumeValidator({ value: amount, ...getVolumeBounds(instrument) });
}

/**
 * Validates a pending order's price against the minimum distance from the market. Limit orders need a better price than
 * the market, stop orders a worse one.
 */
export function calculatePriceValidation({
  price,
  orderType,
  side,
  instrument,
  bid,
  offer,
}: {
  price: Amount;
  orderType: OrderType;
  side: Side | undefined;
  instrument: Pick<InstrumentDetails, 'minStopDistance' | 'pipLocation' | 'displayPrecision'> | Nullish;
  bid: number;
  offer: number;
}): ValidationResult {
  if (!price || !instrument) return noValidation();
  const {
    minStopDistance = 0,
    displayPrecision,
    pipLocation = -(displayPrecision ?? DEFAULT_INSTRUMENT_PRECISION),
  } = instrument;
  const distance = multiplyDecimals(minStopDistance, getPipsMultiplier(pipLocation));
  const isBelowMarket = isSideBuy(side) === (orderType === OrderType.Limit);
  return marginPendingOrderPriceValidator({
    type: orderType,
    value: price,
    side,
    bid,
    offer,
    limitAndStopPriceRange: isBelowMarket ? -distance : distance,
    digits: displayPrecision,
  });
}

export type UnitToCurrencyPairInput = {
  unitToCurrencyField: UnitToCurrencyField;
  unitToCurrencyValue: number;
  price: number;
  /** Conversion rate from home to quote currency. */
  conversionRate: number;
  side: Side | undefined;
  instrument: TradeSizeLimits & Pick<InstrumentDetails, 'displayPrecision'>;
  /** In the quote currency, like `estimatedFee`. */
  bid: number;
  orderType: OrderType | undefined;
  /** Available cash, in the home currency. */
  balance: number;
  /** Number of coins held. */
  position: number;
  estimatedFee: number;
};

/**
 * Validates a spot order's coin quantity and cash value. Returns null until the value, price and conversion rate are
 * valid.
 */
export function calculateUnitToCurrencyPairValidations({
  unitToCurrencyField,
  unitToCurrencyValue,
  price,
  conversionRate,
  side,
  instrument,
  bid,
  orderType,
  balance,
  position,
  estimatedFee,
}: UnitToCurrencyPairInput): { unit: ValidationResult; currency: ValidationResult } | null {
  if (![unitToCurrencyValue, price, conversionRate].every((value) => Number.isFinite(value) && value > 0)) return null;
  const pair = getCurrencyAndUnitValues(unitToCurrencyField, unitToCurrencyValue, price, conversionRate);
  if (pair.unitToCurrencyUnitField === null || pair.unitToCurrencyCurrencyField === null) return null;

  const { symbolVolumeMinExt, symbolVolumeMaxExt } = getVolumeBounds(instrument);
  return {
    unit: unitToCurrencyUnitValidator({
      value: numberFixedDecimals(pair.unitToCurrencyUnitField, DEFAULT_CRYPTO_PRECISION),
      position,
      side,
      symbolVolumeMinExt,
      symbolVolumeMaxExt,
      minTradeSize: instrument.minTradeSize ?? 0,
    }),
    currency: unitToCurrencyCurrencyValidator({
      value: numberFixedDecimals(
        pair.unitToCurrencyCurrencyField,
        instrument.displayPrecision ?? DEFAULT_CRYPTO_PRECISION,
      ),
      balance,
      // `balance` is in the home currency, so convert the amounts that are compared with it.
      bid: roundToDecimals(bid / conversionRate, DEFAULT_CRYPTO_PRECISION),
      estimatedFee: roundToDecimals(estimatedFee / conversionRate, DEFAULT_CRYPTO_PRECISION),
      position,
      side,
      type: orderType,
    }),
  };
}
