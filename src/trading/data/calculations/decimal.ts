import Big from 'big.js';

/** The shortest decimal digits that read back to the same number, never with an exponent. */
export const toDecimalString = (value: number): string =>
  Number.isFinite(value) ? new Big(value).toFixed() : String(value);

/** The nearest number with so many decimals; an exact half goes away from zero. */
export const roundToDecimals = (value: number, decimals: number): number => Number(value.toFixed(decimals));

/** Drops further decimals without rounding; without a count nothing is dropped. */
export const truncateToDecimals = (value: number, decimals?: number): number =>
  decimals === undefined || !Number.isFinite(value) ? value : new Big(value).round(decimals, Big.roundDown).toNumber();

/** A quotient that binary fractions left a hair too small would lose a whole last digit when it is cut. */
export const removeFloatingPointError = (value: number): number => Number(value.toPrecision(15));

/** Rounds as fields and texts do, by the decimal digits: 1.005 gives 1.01, although it is stored a hair smaller. */
export const roundForDisplay = (value: number, decimals: number): number =>
  Number.isFinite(value) ? new Big(removeFloatingPointError(value)).round(decimals).toNumber() : value;

/** A product of prices, quantities and factors without the residue of binary fractions. */
export function multiplyDecimals(...factors: number[]): number {
  if (!factors.every(Number.isFinite)) return factors.reduce((result, factor) => result * factor, 1);
  return factors.reduce((result, factor) => result.times(factor), new Big(1)).toNumber();
}

export function addDecimals(...terms: number[]): number {
  if (!terms.every(Number.isFinite)) return terms.reduce((result, term) => result + term, 0);
  return terms.reduce((result, term) => result.plus(term), new Big(0)).toNumber();
}
