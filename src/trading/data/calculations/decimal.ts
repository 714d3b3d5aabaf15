import Big from 'big.js';

/** Returns the shortest decimal string that parses back to the same number. Never uses an exponent. */
export const toDecimalString = (value: number): string =>
  Number.isFinite(value) ? new Big(value).toFixed() : String(value);

/** Rounds to the given number of decimal places. Exact halves are rounded away from zero. */
export const roundToDecimals = (value: number, decimals: number): number => Number(value.toFixed(decimals));

/** Truncates to the given number of decimal places. If `decimals` is omitted, returns the value unchanged. */
export const truncateToDecimals = (value: number, decimals?: number): number =>
  decimals === undefined || !Number.isFinite(value) ? value : new Big(value).round(decimals, Big.roundDown).toNumber();

/** Rounds to 15 significant digits, so that truncating 2.9999999999999996 returns 3 instead of 2. */
export const removeFloatingPointError = (value: number): number => Number(value.toPrecision(15));

/** Rounds the decimal representation, so 1.005 becomes 1.01 although its binary value is slightly lower. */
export const roundForDisplay = (value: number, decimals: number): number =>
  Number.isFinite(value) ? new Big(removeFloatingPointError(value)).round(decimals).toNumber() : value;

/** Multiplies without floating-point errors. */
export function multiplyDecimals(...factors: number[]): number {
  if (!factors.every(Number.isFinite)) return factors.reduce((result, factor) => result * factor, 1);
  return factors.reduce((result, factor) => result.times(factor), new Big(1)).toNumber();
}

export function addDecimals(...terms: number[]): number {
  if (!terms.every(Number.isFinite)) return terms.reduce((result, term) => result + term, 0);
  return terms.reduce((result, term) => result.plus(term), new Big(0)).toNumber();
}
