import Big from 'big.js';
import { OrderType, Side } from '~/design-system';
import { type RiskManagementSection, type UnitToCurrencyField } from '../enumerations/trading';
import { type ValidationErrorMessages } from '../enumerations/validation';
import { getPrecisionForSymbol } from '../formatting/symbols';
import { removeFloatingPointError, toDecimalString, truncateToDecimals } from './decimal';

export { DEFAULT_CRYPTO_PRECISION } from '~/design-system';

/** Factor by which quantity limits are multiplied before they are passed to the validators. */
export const UNITS_TO_LOTS = 100_000_000;

export const isSideBuy = (side: Side | undefined): boolean => side === Side.Buy;
export const isStopOrder = (type: OrderType | undefined): boolean => type === OrderType.Stop;
export const isMarketOrder = (type: OrderType | undefined): boolean => type === OrderType.Market;
export const isTakeProfit = (section: RiskManagementSection): boolean => section === 'TAKE_PROFIT';

/** Whether the order has a price. Always true for market orders, which use the market price. */
export const shouldCalculateForOrderType = (type: OrderType | undefined, price?: number | null): boolean =>
  isMarketOrder(type) || Boolean(price);

export const getOrderPriceValue = <Price, MarketPrice>(
  type: OrderType | undefined,
  price: Price,
  marketPrice: MarketPrice,
): Price | MarketPrice => (isMarketOrder(type) ? marketPrice : price);

/** Returns the error code for a pending order whose price is too high or too low. */
export function getPriceValidatorErrorMessage(
  type: OrderType | undefined,
  side: Side | undefined,
): ValidationErrorMessages {
  if (isStopOrder(type)) return isSideBuy(side) ? 'TOO_LOW_STOP_ORDER_PRICE' : 'TOO_HIGH_STOP_ORDER_PRICE';
  return isSideBuy(side) ? 'TOO_HIGH_LIMIT_ORDER_PRICE' : 'TOO_LOW_LIMIT_ORDER_PRICE';
}

export const numberTypeFieldChecker = ({ value }: { value?: unknown }): boolean => typeof value === 'number';

/** Rounds up to a multiple of `step`. Values up to `epsilon` above a multiple are rounded down to it. */
export const ceilStep = (value: number, step = 0.01, epsilon = 1e-11): number =>
  roundToMultiple(value, step, (exact) => Math.ceil(exact.minus(new Big(epsilon).div(step)).toNumber()));

/** Rounds to the nearest multiple of `step`. Halves are rounded up. */
export const roundStep = (value: number, step: number): number =>
  roundToMultiple(value, step, (exact) => Math.round(exact.toNumber()));

function roundToMultiple(value: number, step: number, roundSteps: (steps: Big) => number): number {
  if (!Number.isFinite(value) || !(step > 0)) return value;
  return new Big(step).times(roundSteps(new Big(value).div(step))).toNumber();
}

/** Returns the number of decimal places for an instrument's quantities. */
export function calculatePrecision(minTradeSize: number | null | undefined, symbol?: string): number {
  if (!minTradeSize) return getPrecisionForSymbol(symbol);
  if (!Number.isFinite(minTradeSize)) return 0;
  return toDecimalString(minTradeSize).split('.')[1]?.length ?? 0;
}

/** Truncates to the given number of decimal places without rounding. */
export function numberFixedDecimals(value: number, decimals?: number): number;
export function numberFixedDecimals(value: number | null, decimals?: number): number | null;
export function numberFixedDecimals(value: number | null, decimals?: number) {
  return value === null ? null : truncateToDecimals(value, decimals);
}

export type UnitToCurrencyPair = {
  unitToCurrencyCurrencyField: number | null;
  unitToCurrencyUnitField: number | null;
};

/**
 * Converts between a spot order's coin quantity and its cash value. `field` specifies whether `value` is the quantity
 * or the cash value. `conversionRate` converts from home to quote currency.
 */
export function getCurrencyAndUnitValues(
  field: UnitToCurrencyField | undefined,
  value: number | undefined,
  price: number,
  conversionRate: number,
): UnitToCurrencyPair {
  if (value !== undefined && Number.isFinite(value)) {
    if (field === 'CURRENCY') {
      return {
        unitToCurrencyCurrencyField: value,
        unitToCurrencyUnitField: removeFloatingPointError((conversionRate * value) / price),
      };
    }
    if (field === 'UNIT') {
      return {
        unitToCurrencyCurrencyField: removeFloatingPointError((value * price) / conversionRate),
        unitToCurrencyUnitField: value,
      };
    }
  }
  return { unitToCurrencyCurrencyField: null, unitToCurrencyUnitField: null };
}
