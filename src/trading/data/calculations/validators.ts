import { DEFAULT_INSTRUMENT_PRECISION, OrderType, Side } from '~/design-system';
import { type RiskManagementSection } from '../enumerations/trading';
import { type ValidationErrorMessages } from '../enumerations/validation';
import { product, roundTo, sum } from './decimal';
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

/** Only `valid: false` blocks an order; null means that there was nothing to judge yet. */
export type ValidationResult = {
  valid: boolean | null;
  /** Set exactly when `valid` is false. */
  errorMessage: ValidationErrorMessages | null;
  /** The bound that the text quotes. */
  allowedValue: number | null;
  allowedRange: { min: number; max: number } | null;
};

type Bounds = Partial<Pick<ValidationResult, 'allowedValue' | 'allowedRange'>>;
type Validator<Input> = (input: Input) => ValidationResult;
type Field = { value: number };

const nothing: ValidationResult = { valid: null, errorMessage: null, allowedValue: null, allowedRange: null };

export const noValidation = (): ValidationResult => nothing;

/** A check of one field: its rule, the code of its failure, and the bounds, which it names in either case. */
export const createValidator =
  <Input>(
    passes: (input: Input) => boolean,
    codeOf: (input: Input) => ValidationErrorMessages,
    boundsOf: (input: Input) => Bounds = () => ({}),
    canJudge: (input: Input) => boolean = (input) => numberTypeFieldChecker(input as { value?: unknown }),
  ): Validator<Input> =>
  (input) => {
    if (!canJudge(input)) return nothing;
    const valid = passes(input);
    return { ...nothing, valid, errorMessage: valid ? null : codeOf(input), ...boundsOf(input) };
  };

/** The first failure decides, else the last check that passed. */
export const combineValidators =
  <Input>(validators: Validator<Input>[]): Validator<Input> =>
  (input) => {
    let result = nothing;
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

/** Quantity bounds as decimal texts, scaled by `UNITS_TO_LOTS`. */
type VolumeBounds = {
  symbolVolumeMinExt: string;
  symbolVolumeMaxExt: string;
  symbolVolumeLimitExt?: string;
  symbolVolumeCurrentExt?: string;
};

const lots = (text: string) => Number(text) / UNITS_TO_LOTS;

export const volumeValidator = createValidator<Field & VolumeBounds>(
  ({ value, symbolVolumeMinExt, symbolVolumeMaxExt, symbolVolumeLimitExt, symbolVolumeCurrentExt }) => {
    const room =
      symbolVolumeLimitExt !== undefined && symbolVolumeCurrentExt !== undefined
        ? (Number(symbolVolumeLimitExt) - Number(symbolVolumeCurrentExt)) / UNITS_TO_LOTS
        : Infinity;
    return value >= lots(symbolVolumeMinExt) && value <= Math.min(lots(symbolVolumeMaxExt), room);
  },
  () => 'INVALID_VOLUME',
  ({ symbolVolumeMinExt, symbolVolumeMaxExt, symbolVolumeLimitExt }) => ({
    allowedRange: { min: lots(symbolVolumeMinExt), max: lots(symbolVolumeMaxExt) },
    allowedValue: lots(symbolVolumeLimitExt ?? '0') || null,
  }),
);

/** Nobody sells more than he holds. */
export const volumePositionValidator = createValidator<Field & { position: number; side: Side | undefined }>(
  ({ value, position, side }) => isSideBuy(side) || (side === Side.Sell && value <= position),
  () => 'MAX_SELL_LIMIT',
  ({ position }) => ({ allowedValue: position }),
);

type PendingPrice = Field & {
  type: OrderType;
  side: Side | undefined;
  bid: number;
  offer: number;
  /** The smallest distance from the market, with the sign of its direction. */
  limitAndStopPriceRange: number;
  digits?: number;
};

/** The best price moved by the distance, as precise as prices are: the very bound that the text quotes. */
const pendingPriceBound = ({
  side,
  bid,
  offer,
  limitAndStopPriceRange,
  digits = DEFAULT_INSTRUMENT_PRECISION,
}: PendingPrice) => roundTo(sum(isSideBuy(side) ? offer : bid, limitAndStopPriceRange), digits);

const pendingPriceValidator = (passesAnyway: (input: PendingPrice) => boolean = () => false) =>
  combineValidators<PendingPrice>([
    positiveValueValidator,
    createValidator(
      (input) => {
        if (passesAnyway(input)) return true;
        const price = roundTo(input.value, input.digits ?? DEFAULT_INSTRUMENT_PRECISION);
        const bound = pendingPriceBound(input);
        if (input.type === OrderType.Stop) return isSideBuy(input.side) ? price > bound : price < bound;
        if (input.type === OrderType.Limit) return isSideBuy(input.side) ? price <= bound : price >= bound;
        return false;
      },
      ({ type, side }) => getPriceValidatorErrorMessage(type, side),
      (input) => ({ allowedValue: pendingPriceBound(input) }),
    ),
  ]);

export const marginPendingOrderPriceValidator = pendingPriceValidator();

/** A spot order to buy may have any limit. */
export const spotPendingOrderPriceValidator = pendingPriceValidator(
  ({ type, side }) => type === OrderType.Limit && isSideBuy(side),
);

type CoinQuantity = Field &
  Pick<VolumeBounds, 'symbolVolumeMinExt' | 'symbolVolumeMaxExt'> & {
    side: Side | undefined;
    position: number;
    minTradeSize: number;
  };

const remainder = ({ position, value }: CoinQuantity) => roundTo(position - value, DEFAULT_CRYPTO_PRECISION);

/** The coins of a spot order. What is left of a holding must itself be tradable, or nothing. */
export const unitToCurrencyUnitValidator = combineValidators<CoinQuantity>([
  ({ value, side, position, symbolVolumeMinExt, symbolVolumeMaxExt }) =>
    volumeValidator({
      value,
      symbolVolumeMaxExt,
      // A holding below the minimum can still be sold whole.
      symbolVolumeMinExt:
        side === Side.Sell && position < lots(symbolVolumeMinExt)
          ? String(product(position, UNITS_TO_LOTS))
          : symbolVolumeMinExt,
    }),
  volumePositionValidator,
  createValidator(
    (input) => isSideBuy(input.side) || remainder(input) === 0 || remainder(input) >= input.minTradeSize,
    () => 'VOLUME_LESS_THAN_MIN_TRADE',
    ({ minTradeSize }) => ({ allowedValue: minTradeSize }),
  ),
]);

type CashAmount = Field & {
  balance: number;
  bid: number;
  position: number;
  side: Side | undefined;
  type: OrderType | undefined;
  estimatedFee: number;
};

const cashForBuying = createValidator<CashAmount>(
  ({ value, balance, estimatedFee }) => value <= sum(balance, -estimatedFee),
  () => 'NOT_EXCEED_AVAILABLE_CASH',
  ({ balance, estimatedFee }) => ({ allowedValue: sum(balance, -estimatedFee) }),
);
const worthOfHolding = createValidator<CashAmount>(
  ({ value, position, bid }) => value <= product(position, bid),
  () => 'NOT_EXCEED_AVAILABLE_HOLDING',
  ({ position, bid }) => ({ allowedValue: product(position, bid) }),
);
/** Nobody knows yet what the coins will be worth when a pending order to sell fills. */
const anyWorth = createValidator<CashAmount>(
  () => true,
  () => 'NOT_EXCEED_AVAILABLE_HOLDING',
  ({ value }) => ({ allowedValue: value }),
);

/** The cash value of a spot order. All amounts are in one currency. */
export function unitToCurrencyCurrencyValidator(input: CashAmount): ValidationResult {
  if (isSideBuy(input.side)) return cashForBuying(input);
  return isMarketOrder(input.type) ? worthOfHolding(input) : anyWorth(input);
}

/** A percentage of the balance. */
export function balanceFieldValidator(value: unknown): ValidationResult {
  if (typeof value !== 'number') return nothing;
  if (value < 0) return { ...nothing, valid: false, errorMessage: 'NOT_POSITIVE_VALUE' };
  if (value === 0) return { ...nothing, valid: false, errorMessage: 'VALUE_EQUAL_ZERO' };
  return { ...nothing, valid: true };
}

type LevelPrice = {
  type: OrderType | undefined;
  /** The price of a pending order. */
  price?: number | null;
  fieldValue?: number | null;
  side: Side | undefined;
  bid?: number;
  offer?: number;
};

/** Each leg lies beyond the price it is measured from: above for a buyer's profit, below for his loss. */
const levelValidator =
  (section: RiskManagementSection) =>
  ({ type, price, fieldValue, side, bid, offer }: LevelPrice): ValidationResult => {
    const fromBid = getOrderPriceValue(type, price, bid);
    const fromOffer = getOrderPriceValue(type, price, offer);
    if (fieldValue == null || !fromBid || !fromOffer) return nothing;
    const above = isTakeProfit(section) === isSideBuy(side);
    const allowedValue = above ? fromOffer : fromBid;
    const valid = above ? fieldValue > allowedValue : fieldValue < allowedValue;
    const code = `${above ? 'TOO_LOW' : 'TOO_HIGH'}_${section}_PRICE` as const;
    return { ...nothing, valid, errorMessage: valid ? null : code, allowedValue };
  };

export const takeProfitPriceValidator = levelValidator('TAKE_PROFIT');
export const stopLossPriceValidator = levelValidator('STOP_LOSS');

export function priceValidator({
  section,
  ...level
}: LevelPrice & { section: RiskManagementSection }): ValidationResult {
  const positive = positiveValueValidator({ value: level.fieldValue as number });
  if (!positive.valid) return positive;
  return isTakeProfit(section) ? takeProfitPriceValidator(level) : stopLossPriceValidator(level);
}

/** An order ends after a while or at a time, not both. */
export const validateOrderExpiry = (choice?: OrderExpiryDate | null, timestamp?: number | null): ValidationResult =>
  choice && timestamp
    ? { ...nothing, valid: false, errorMessage: 'EXPIRY_DATE_AND_TIMESTAMP_PROVIDED' }
    : { ...nothing, valid: true };
