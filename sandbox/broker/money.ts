import Big from 'big.js';

const { floor } = Math;
const { EPSILON } = Number;

/** Rounds to the given number of decimals without floating-point errors. */
export function round(value: number, decimals: number): number {
  const scale = 10 ** decimals;
  const size = value < 0 ? -value : value;
  const rounded = floor(size * scale * (1 + EPSILON) + 0.5) / scale;
  return value < 0 && rounded !== 0 ? -rounded : rounded;
}

/** Avoids the floating-point errors of `**`. For example, `10 ** -5` is 0.000009999999999999999. */
export const powerOfTen = (exponent: number) => (exponent < 0 ? 1 / 10 ** -exponent : 10 ** exponent);

const currenciesWithoutDecimals = new Set(['JPY', 'KRW', 'CLP']);

export const getCurrencyDecimals = (currency: string) => (currenciesWithoutDecimals.has(currency) ? 0 : 2);

export const roundMoney = (value: number, currency: string) => round(value, getCurrencyDecimals(currency));

/** Whether the value is a multiple of the step, ignoring floating-point errors. */
export function isMultipleOf(value: number, step: number): boolean {
  const nearest = floor(value / step + 0.5) * step;
  return Math.abs(value - nearest) < step * 1e-3 + value * 1e-12;
}

/** Formats an amount, for example "1250.00", or "1250" for yen. */
export const formatMoney = (value: number, currency: string) =>
  roundMoney(value, currency).toFixed(getCurrencyDecimals(currency));

/** Formats a number as a plain decimal without an exponent or floating-point errors. */
export const formatDecimal = (value: number) => new Big(value.toPrecision(14)).toFixed();
