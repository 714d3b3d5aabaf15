import Big from 'big.js';

/** The number in a text; nothing when there is none. */
export function numberOrUndefined(text: string | number | null | undefined): number | undefined {
  if (text === null || text === undefined || String(text).trim() === '') return undefined;
  const value = Number(text);
  return Number.isFinite(value) ? value : undefined;
}

/** Rounds by the decimal digits; an exact half goes to the even neighbour. */
export const roundHalfEven = (value: number, decimals: number): number =>
  new Big(value).round(decimals, Big.roundHalfEven).toNumber();

/** The sum of decimal texts to the last digit; what is missing counts for nothing. */
export const addDecimals = (...terms: (string | number | undefined)[]): string =>
  terms.reduce<Big>((sum, term) => sum.plus(numberOrUndefined(term) ?? 0), new Big(0)).toFixed();

export const negateDecimal = (value: string | undefined): string => addDecimals(-(numberOrUndefined(value) ?? 0));
