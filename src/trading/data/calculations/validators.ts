import { DEFAULT_INSTRUMENT_PRECISION, OrderType, Side } from '~/design-system';
import { type RiskManagementSection } from '../enumerations/trading';
import { type ValidationErrorMessages } from '../enumerations/validation';
import { addDecimals, multiplyDecimals, roundToDecimals } from './decimal';
import { type OrderExpiryDate } from './orderExpiry';
import {
  DEFAULT_CRYPTO_PRECISION,
  getOrderPriceValue,
  getPriceValidatorErrorMessage,
  isMarketOrder,
  isSideBuy,
  isTakeProfit,
  numberTypeFieldChecker,
  UNITS_TO_LOTS,
} from './orderUtilities';

/** Validation result. Only `valid: false` blocks an order. Null means that there is nothing to validate yet. */
export type ValidationResult = {
  valid: boolean | null;
  /** Error code. Null unless `valid` is false. */
  errorMessage: ValidationErrorMessages | null;
  /** Limit shown in the error message. */
  allowedValue: number | null;
  allowedRange: { min: number; max: number } | null;
};

type AllowedBounds = Partial<Pick<ValidationResult, 'allowedValue' | 'allowedRange'>>;
type Validator<Input> = (input: Input) => ValidationResult;
type Field = { value: number };

const notValidated: ValidationResult = { valid: null, errorMessage: null, allowedValue: null, allowedRange: null };

export const noValidation = (): ValidationResult => notValidated;

/** Creates a field validator. The result contains the allowed limits even if the value is valid. */
export const createValidator =
  <Input>(
    isValid: (input: Input) => boolean,
    getErrorCode: (input: Input) => ValidationErrorMessages,
    getAllowedBounds: (input: Input) => AllowedBounds = () => ({}),
    canValidate: (input: Input) => boolean = (input) => numberTypeFieldChecker(input as { value?: unknown }),
  ): Validator<Input> =>
  (input) => {
    if (!canValidate(input)) return notValidated;
    const valid = isValid(input);
    return { ...notValidated, valid, errorMessage: valid ? null : getErrorCode(input), ...getAllowedBounds(input) };
  };

/** Returns the first failed result or, if there is none, the last successful one. */
export const combineValidators =
  <Input>(validators: Validator<Input>[]): Validator<Input> =>
  (input) => {
    let result = notValidated;
    for (const validate of validators) {
      const next = validate(input);
      if (next.valid === false) return next;
      if (next.valid) result = next;
    }
    return result;
  };

export const positiveValueValidator = createValidator<Field>(
  ({ value }) => value > 0,
  () => 'NOT_POSITIVE_VALUE',
);

/** Quantity limits as decimal strings, scaled by `UNITS_TO_LOTS`. */
type VolumeBounds = {
  symbolVolumeMinExt: string;
  symbolVolumeMaxExt: string;
  symbolVolumeLimitExt?: string;
  symbolVolumeCurrentExt?: string;
};

const toLots = (text: string) => Number(text) / UNITS_TO_LOTS;

export const volumeValidator = createValidator<Field & VolumeBounds>(
  ({ value, symbolVolumeMinExt, symbolVolumeMaxExt, symbolVolumeLimitExt, symbolVolumeCurrentExt }) => {
    const remainingVolume =
      symbolVolumeLimitExt !== undefined && symbolVolumeCurrentExt !== undefined
        ? (Number(symbolVolumeLimitExt) - Number(symbolVolumeCurrentExt)) / UNITS_TO_LOTS
        : Infinity;
    return value >= toLots(symbolVolumeMinExt) && value <= Math.min(toLots(symbolVolumeMaxExt), remainingVolume);
  },
  () => 'INVALID_VOLUME',
  ({ symbolVolumeMinExt, symbolVolumeMaxExt, symbolVolumeLimitExt }) => ({
    allowedRange: { min: toLots(symbolVolumeMinExt), max: toLots(symbolVolumeMaxExt) },
    allowedValue: toLots(symbolVolumeLimitExt ?? '0') || null,
  }),
);

/** Prevents users from selling more than they hold. */
export const volumePositionValidator = createValidator<Field & { position: number; side: Side | undefined }>(
  ({ value, position, side }) => isSideBuy(side) || (side === Side.Sell && value <= position),
  () => 'MAX_SELL_LIMIT',
  ({ position }) => ({ allowedValue: position }),
);

type PendingPriceInput = Field & {
  type: OrderType;
  side: Side | undefined;
  bid: number;
  offer: number;
  /** Minimum distance from the market price. Negative if the order price must be below the market price. */
  limitAndStopPriceRange: number;
  digits?: number;
};

/**
 * Returns the market price plus the minimum distance, rounded to the price precision. The error message shows the same
 * value.
 */
const getPendingPriceBound = ({
  side,
  bid,
  offer,
  limitAndStopPriceRange,
  digits = DEFAULT_INSTRUMENT_PRECISION,
}: PendingPriceInput) => roundToDecimals(addDecimals(isSideBuy(side) ? offer : bid, limitAndStopPriceRange), digits);

const createPendingPriceValidator = (isExempt: (input: PendingPriceInput) => boolean = () => false) =>
  combineValidators<PendingPriceInput>([
    positiveValueValidator,
    createValidator(
      (input) => {
        if (isExempt(input)) return true;
        const price = roundToDecimals(input.value, input.digits ?? DEFAULT_INSTRUMENT_PRECISION);
        const bound = getPendingPriceBound(input);
        if (input.type === OrderType.Stop) return isSideBuy(input.side) ? price > bound : price < bound;
        if (input.type === OrderType.Limit) return isSideBuy(input.side) ? price <= bound : price >= bound;
        return false;
      },
      ({ type, side }) => getPriceValidatorErrorMessage(type, side),
      (input) => ({ allowedValue: getPendingPriceBound(input) }),
    ),
  ]);

export const marginPendingOrderPriceValidator = createPendingPriceValidator();

/** Like `marginPendingOrderPriceValidator`, but accepts any positive price for buy limit orders. */
export const spotPendingOrderPriceValidator = createPendingPriceValidator(
  ({ type, side }) => type === OrderType.Limit && isSideBuy(side),
);

type CoinQuantityInput = Field &
  Pick<VolumeBounds, 'symbolVolumeMinExt' | 'symbolVolumeMaxExt'> & {
    side: Side | undefined;
    position: number;
    minTradeSize: number;
  };

const getRemainingHolding = ({ position, value }: CoinQuantityInput) =>
  roundToDecimals(position - value, DEFAULT_CRYPTO_PRECISION);

/**
 * Validates a spot order's coin quantity. After a sale, the remaining holding must be zero or at least the minimum
 * trade size.
 */
export const unitToCurrencyUnitValidator = combineValidators<CoinQuantityInput>([
  ({ value, side, position, symbolVolumeMinExt, symbolVolumeMaxExt }) =>
    volumeValidator({
      value,
      symbolVolumeMaxExt,
      // A holding below the minimum can still be sold in full.
      symbolVolumeMinExt:
        side === Side.Sell && position < toLots(symbolVolumeMinExt)
          ? String(multiplyDecimals(position, UNITS_TO_LOTS))
          : symbolVolumeMinExt,
    }),
  volumePositionValidator,
  createValidator(
    (input) =>
      isSideBuy(input.side) || getRemainingHolding(input) === 0 || getRemainingHolding(input) >= input.minTradeSize,
    () => 'VOLUME_LESS_THAN_MIN_TRADE',
    ({ minTradeSize }) => ({ allowedValue: minTradeSize }),
  ),
]);

type CashAmountInput = Field & {
  balance: number;
  bid: number;
  position: number;
  side: Side | undefined;
  type: OrderType | undefined;
  estimatedFee: number;
};

const availableCashValidator = createValidator<CashAmountInput>(
  ({ value, balance, estimatedFee }) => value <= addDecimals(balance, -estimatedFee),
  () => 'NOT_EXCEED_AVAILABLE_CASH',
  ({ balance, estimatedFee }) => ({ allowedValue: addDecimals(balance, -estimatedFee) }),
);
const holdingValueValidator = createValidator<CashAmountInput>(
  ({ value, position, bid }) => value <= multiplyDecimals(position, bid),
  () => 'NOT_EXCEED_AVAILABLE_HOLDING',
  ({ position, bid }) => ({ allowedValue: multiplyDecimals(position, bid) }),
);
/** Accepts any amount, because the sale value isn't known until the pending order is filled. */
const unlimitedSaleValidator = createValidator<CashAmountInput>(
  () => true,
  () => 'NOT_EXCEED_AVAILABLE_HOLDING',
  ({ value }) => ({ allowedValue: value }),
);

/** Validates a spot order's cash value. All amounts must be in the same currency. */
export function unitToCurrencyCurrencyValidator(input: CashAmountInput): ValidationResult {
  if (isSideBuy(input.side)) return availableCashValidator(input);
  return isMarketOrder(input.type) ? holdingValueValidator(input) : unlimitedSaleValidator(input);
}

/** Validates a take profit or stop loss given as a percentage of the balance. */
export function balanceFieldValidator(value: unknown): ValidationResult {
  if (typeof value !== 'number') return notValidated;
  if (value < 0) return { ...notValidated, valid: false, errorMessage: 'NOT_POSITIVE_VALUE' };
  if (value === 0) return { ...notValidated, valid: false, errorMessage: 'VALUE_EQUAL_ZERO' };
  return { ...notValidated, valid: true };
}

type LevelPriceInput = {
  type: OrderType | undefined;
  /** Price of a pending order. */
  price?: number | null;
  fieldValue?: number | null;
  side: Side | undefined;
  bid?: number;
  offer?: number;
};

/**
 * Creates a validator for take profit or stop loss. For buy orders, take profit must be above the reference price and
 * stop loss below it, and vice versa for sell orders.
 */
const createTakeProfitStopLossValidator =
  (section: RiskManagementSection) =>
  ({ type, price, fieldValue, side, bid, offer }: LevelPriceInput): ValidationResult => {
    const fromBid = getOrderPriceValue(type, price, bid);
    const fromOffer = getOrderPriceValue(type, price, offer);
    if (fieldValue == null || !fromBid || !fromOffer) return notValidated;
    const mustBeAbove = isTakeProfit(section) === isSideBuy(side);
    const allowedValue = mustBeAbove ? fromOffer : fromBid;
    const valid = mustBeAbove ? fieldValue > allowedValue : fieldValue < allowedValue;
    const code = `${mustBeAbove ? 'TOO_LOW' : 'TOO_HIGH'}_${section}_PRICE` as const;
    return { ...notValidated, valid, errorMessage: valid ? null : code, allowedValue };
  };

export const takeProfitPriceValidator = createTakeProfitStopLossValidator('TAKE_PROFIT');
export const stopLossPriceValidator = createTakeProfitStopLossValidator('STOP_LOSS');

export function priceValidator({
  section,
  ...level
}: LevelPriceInput & { section: RiskManagementSection }): ValidationResult {
  const positive = positiveValueValidator({ value: level.fieldValue as number });
  if (!positive.valid) return positive;
  return isTakeProfit(section) ? takeProfitPriceValidator(level) : stopLossPriceValidator(level);
}

/** Rejects an order that has both a duration and an expiry time. */
export const validateOrderExpiry = (choice?: OrderExpiryDate | null, timestamp?: number | null): ValidationResult =>
  choice && timestamp
    ? { ...notValidated, valid: false, errorMessage: 'EXPIRY_DATE_AND_TIMESTAMP_PROVIDED' }
    : { ...notValidated, valid: true };
