import { Locale } from './Locale';

/** A number or its plain machine text, as back ends write it: "1234.50". */
export type Numeric = number | string | null | undefined;

export type NumberOptions = {
  locale?: Locale;
  /** Digits after the decimal mark; without it the value keeps its own. */
  decimalPoint?: number;
  showTrailingZeros?: boolean;
  /** Writes "+" before what is above zero. A minus is always written. */
  addSign?: boolean;
  leftSide?: string;
  rightSide?: string;
};

/** Making a formatter costs a hundred times what using it does, so each is made once. */
const numberFormatters = new Map<string, Intl.NumberFormat>();

function getNumberFormatter(locale: Locale, minDecimals: number, maxDecimals: number, useGrouping = true) {
  const id = `${locale} ${minDecimals} ${maxDecimals} ${useGrouping}`;
  let formatter = numberFormatters.get(id);
  if (!formatter) {
    formatter = new Intl.NumberFormat(locale, {
      minimumFractionDigits: minDecimals,
      maximumFractionDigits: maxDecimals,
      // Left to the language otherwise: Spanish and Polish write 1234,5 without a mark.
      ...(useGrouping ? {} : { useGrouping }),
    });
    numberFormatters.set(id, formatter);
  }
  return formatter;
}

const machineNumberPattern = /^[+-]?(\d+\.?\d*|\.\d+)(e[+-]?\d+)?$/i;

/** The value with the number of its own decimals; nothing for what isn't a number. */
function parseNumeric(value: Numeric) {
  const text = typeof value === 'number' ? String(Number(value.toPrecision(15))) : (value?.trim() ?? '');
  if (!machineNumberPattern.test(text) || !Number.isFinite(Number(text))) return undefined;
  const [digits = '', exponent = '0'] = text.toLowerCase().split('e');
  const decimals = (digits.split('.')[1]?.length ?? 0) - Number(exponent);
  return { number: Number(text), decimals };
}

/** A number in the writing of a language, between what stands left and right of it; nothing for what isn't a number. */
export function formatNumber(value: Numeric, options: NumberOptions = {}) {
  const { locale, decimalPoint, showTrailingZeros = true, addSign, leftSide = '', rightSide = '' } = options;
  const parsed = parseNumeric(value);
  if (!parsed) return '';
  // A formatter throws at counts that it can't write, and precisions come from back ends.
  const maxDecimals = Math.min(Math.max(Math.trunc(decimalPoint ?? parsed.decimals) || 0, 0), 20);
  const digits = getNumberFormatter(locale || Locale.en, showTrailingZeros ? maxDecimals : 0, maxDecimals).format(
    Math.abs(parsed.number),
  );
  // What is rounded to nothing has no sign.
  const isZero = !/[1-9]/.test(digits);
  const sign = isZero ? '' : parsed.number < 0 ? '-' : addSign ? '+' : '';
  return sign + leftSide + digits + rightSide;
}

/** A percentage from its figure: 12.5 is "12.5%". */
export const formatPercentageNumber = (value: Numeric, options: NumberOptions = {}) =>
  formatNumber(value, { ...options, rightSide: '%' });

/** The `num` of a language. */
export const getNumberTranslator =
  (locale: Locale) =>
  (value: Numeric, decimals?: number, addSign = false, isQuantity = false) =>
    formatNumber(value, { locale, decimalPoint: decimals, addSign, showTrailingZeros: !isQuantity });

/** A number inside a sentence: the language's decimal mark, no grouping, no traces of binary arithmetic. */
export const formatPlainNumber = (value: number, locale: Locale) =>
  getNumberFormatter(locale, 0, 8, false).format(value);

/** The marks of a language, read off a number large enough that every language groups it. */
export function getNumberSeparators(locale: Locale) {
  const [group = ',', decimal = '.'] = getNumberFormatter(locale, 1, 1).format(1234567.5).match(/\D/g)?.slice(1) ?? [];
  return { group, decimal };
}
