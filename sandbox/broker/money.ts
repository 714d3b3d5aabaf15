import Big from 'big.js';

const { floor } = Math;
const { EPSILON } = Number;

/** The decimal number nearest to the value, so that what is sent shows no rest of binary arithmetic. */
export function round(value: number, decimals: number): number {
  const scale = 10 ** decimals;
  const size = value < 0 ? -value : value;
  const rounded = floor(size * scale * (1 + EPSILON) + 0.5) / scale;
  return value < 0 && rounded !== 0 ? -rounded : rounded;
}

/** 10 to a power; the operator itself gives 0.000009999999999999999 for the power of -5. */
export const powerOfTen = (exponent: number) => (exponent < 0 ? 1 / 10 ** -exponent : 10 ** exponent);

const currenciesWithoutDecimals = new Set(['JPY', 'KRW', 'CLP']);

/** Decimals of an amount of money; yen have none. */
export const getCurrencyDecimals = (currency: string) => (currenciesWithoutDecimals.has(currency) ? 0 : 2);

export const roundMoney = (value: number, currency: string) => round(value, getCurrencyDecimals(currency));

/** Whether a quantity is a whole number of steps, whatever binary fractions its division leaves. */
export function isMultipleOf(value: number, step: number): boolean {
  const nearest = floor(value / step + 0.5) * step;
  return Math.abs(value - nearest) < step * 1e-3 + value * 1e-12;
}

/** An amount as the funding interfaces write it: "1250.00", and "1250" in yen. */
export const formatMoney = (value: number, currency: string) =>
  roundMoney(value, currency).toFixed(getCurrencyDecimals(currency));

/** An amount as plain decimal digits, without exponent and without what binary arithmetic leaves behind. */
export const formatDecimal = (value: number) => new Big(value.toPrecision(14)).toFixed();
