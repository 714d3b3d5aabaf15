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
import { decimalText, product, roundTo } from './decimal';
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

type Missing = null | undefined;
type Amount = number | Missing;

/** Home currency per unit of quote currency for an order on this side. */
export function homeRateFor(side: Side | undefined, homeConversion: HomeConversion | Missing): number | undefined {
  const rate = isSideBuy(side) ? homeConversion?.offer : homeConversion?.bid;
  return rate && rate > 0 ? rate : undefined;
}

const moneyAboveZero = (value: number): number | undefined =>
  value > 0 ? roundTo(value, DEFAULT_CURRENCY_DECIMALS) : undefined;

/** What one pip is worth for the amount, in the home currency. */
export function calculateOnePipValue({
  amount,
  instrument,
  homeConversion,
  side,
}: {
  amount: Amount;
  instrument: Pick<InstrumentDetails, 'pipLocation' | 'contractSize'> | Missing;
  homeConversion: HomeConversion | Missing;
  side: Side | undefined;
}): number | undefined {
  const homeRate = homeRateFor(side, homeConversion);
  if (!amount || instrument?.pipLocation === undefined || !homeRate) return undefined;
  const pip = getPipsMultiplier(instrument.pipLocation);
  return moneyAboveZero(product(pip, amount, instrument.contractSize || 1, homeRate));
}

/** What an order is worth in the home currency: at the mid price, a pending one at its own. */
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
  instrument: Pick<InstrumentDetails, 'contractSize'> | Missing;
  homeConversion: HomeConversion | Missing;
  side: Side | undefined;
  bid: Amount;
  offer: Amount;
}): number | undefined {
  const homeRate = homeRateFor(side, homeConversion);
  if (!amount || !instrument || !homeRate || !bid || !offer) return undefined;
  const reference = isMarketOrder(orderType) ? (bid + offer) / 2 : price;
  if (!reference) return undefined;
  return moneyAboveZero(product(reference, amount, instrument.contractSize || 1, homeRate));
}

export type SizeLimits = Pick<InstrumentDetails, 'minTradeSize' | 'maxTradeSize' | 'maxPositionSize'>;

const scaled = (quantity: number | undefined) => decimalText(product(quantity ?? 0, UNITS_TO_LOTS));

/** The most that one order may hold. */
export const largestVolume = ({ maxTradeSize, maxPositionSize }: SizeLimits): number =>
  Math.min(maxTradeSize ?? Infinity, maxPositionSize ?? Infinity);

function volumeBounds(limits: SizeLimits) {
  const { minTradeSize, maxPositionSize } = limits;
  return {
    symbolVolumeMinExt: scaled(minTradeSize),
    symbolVolumeMaxExt: scaled(largestVolume(limits)),
    symbolVolumeLimitExt: scaled(maxPositionSize),
  };
}

export function calculateVolumeValidation({
  amount,
  instrument,
}: {
  amount: Amount;
  instrument: SizeLimits | Missing;
}): ValidationResult {
  if (!amount || !(amount > 0) || !instrument) return noValidation();
  return volumeValidator({ value: amount, ...volumeBounds(instrument) });
}

/** A pending order keeps its distance: a limit order on the better side of the market, a stop order on the worse. */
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
  instrument: Pick<InstrumentDetails, 'minStopDistance' | 'pipLocation' | 'displayPrecision'> | Missing;
  bid: number;
  offer: number;
}): ValidationResult {
  if (!price || !instrument) return noValidation();
  const {
    minStopDistance = 0,
    displayPrecision,
    pipLocation = -(displayPrecision ?? DEFAULT_INSTRUMENT_PRECISION),
  } = instrument;
  const distance = product(minStopDistance, getPipsMultiplier(pipLocation));
  const down = isSideBuy(side) === (orderType === OrderType.Limit);
  return marginPendingOrderPriceValidator({
    type: orderType,
    value: price,
    side,
    bid,
    offer,
    limitAndStopPriceRange: down ? -distance : distance,
    digits: displayPrecision,
  });
}

export type UnitToCurrencyPairInput = {
  unitToCurrencyField: UnitToCurrencyField;
  unitToCurrencyValue: number;
  price: number;
  /** Quote currency per unit of home currency. */
  conversionRate: number;
  side: Side | undefined;
  instrument: SizeLimits & Pick<InstrumentDetails, 'displayPrecision'>;
  /** In the quote currency, like the estimated fee. */
  bid: number;
  orderType: OrderType | undefined;
  /** The free cash, in the home currency. */
  balance: number;
  /** The coins held. */
  position: number;
  estimatedFee: number;
};

/** Checks the coins and the cash of a spot order; null while there is no pair to judge. */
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

  const { symbolVolumeMinExt, symbolVolumeMaxExt } = volumeBounds(instrument);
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
      // The user's cash is in his own currency, so everything that it is compared with must be too.
      bid: roundTo(bid / conversionRate, DEFAULT_CRYPTO_PRECISION),
      estimatedFee: roundTo(estimatedFee / conversionRate, DEFAULT_CRYPTO_PRECISION),
      position,
      side,
      type: orderType,
    }),
  };
}
