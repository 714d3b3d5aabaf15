import Big from 'big.js';

/** Returns undefined if the value is missing or isn't a finite number. */
export function numberOrUndefined(text: string | number | null | undefined): number | undefined {
  if (text === null || text === undefined || String(text).trim() === '') return undefined;
  const value = Number(text);
  return Number.isFinite(value) ? value : undefined;
}

/** Rounds to the given number of decimals. Ties are rounded to the even digit. */
export const roundHalfEven = (value: number, decimals: number): number =>
  new Big(value).round(decimals, Big.roundHalfEven).toNumber();

/** Adds decimal strings without rounding errors. Missing values count as 0. */
export const addDecimals = (...terms: (string | number | undefined)[]): string =>
  terms.reduce<Big>((sum, term) => sum.plus(numberOrUndefined(term) ?? 0), new Big(0)).toFixed();

export const negateDecimal = (value: string | undefined): string => addDecimals(-(numberOrUndefined(value) ?? 0));
