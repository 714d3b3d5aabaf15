import Big from 'big.js';

/** Converts a text to a number. Returns undefined if it doesn't contain one. */
export function numberOrUndefined(text: string | number | null | undefined): number | undefined {
  if (text === null || text === undefined || String(text).trim() === '') return undefined;
  const value = Number(text);
  return Number.isFinite(value) ? value : undefined;
}

/** Rounds to the given number of decimals. A value exactly between two numbers is rounded to the even one. */
export const roundHalfEven = (value: number, decimals: number): number =>
  new Big(value).round(decimals, Big.roundHalfEven).toNumber();

/** Adds decimal strings without rounding errors. Missing values count as 0. */
export const addDecimals = (...terms: (string | number | undefined)[]): string =>
  terms.reduce<Big>((sum, term) => sum.plus(numberOrUndefined(term) ?? 0), new Big(0)).toFixed();

export const negateDecimal = (value: string | undefined): string => addDecimals(-(numberOrUndefined(value) ?? 0));
