import Big from 'big.js';

const { floor } = Math;
const { EPSILON } = Number;

/** Rounds to the given number of decimals without leaving binary rounding errors. */
export function round(value: number, decimals: number): number {
  const scale = 10 ** decimals;
  const size = value < 0 ? -value : value;
  const rounded = floor(size * scale * (1 + EPSILON) + 0.5) / scale;
  return value < 0 && rounded !== 0 ? -rounded : rounded;
}

/** Returns a power of 10. The operator itself returns 0.000009999999999999999 for an exponent of -5. */
export const powerOfTen = (exponent: number) => (exponent < 0 ? 1 / 10 ** -exponent : 10 ** exponent);

const currenciesWithoutDecimals = new Set(['JPY', 'KRW', 'CLP']);

export const getCurrencyDecimals = (currency: string) => (currenciesWithoutDecimals.has(currency) ? 0 : 2);

export const roundMoney = (value: number, currency: string) => round(value, getCurrencyDecimals(currency));

/** Whether a value is a multiple of the step, ignoring binary rounding errors. */
export function isMultipleOf(value: number, step: number): boolean {
  const nearest = floor(value / step + 0.5) * step;
  return Math.abs(value - nearest) < step * 1e-3 + value * 1e-12;
}

/** Formats an amount as the funding APIs do, for example "1250.00", or "1250" for yen. */
export const formatMoney = (value: number, currency: string) =>
  roundMoney(value, currency).toFixed(getCurrencyDecimals(currency));

/** Formats a number as plain decimal digits, without an exponent and without binary rounding errors. */
export const formatDecimal = (value: number) => new Big(value.toPrecision(14)).toFixed();
