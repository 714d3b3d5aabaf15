import { Locale } from './Locale';

/** Number, or a numeric string in the format of the back ends, such as "1234.50". */
export type Numeric = number | string | null | undefined;

export type NumberOptions = {
  locale?: Locale;
  /**
   * Number of fractional digits. If omitted, the value keeps its fractional digits, except in `formatCurrencyNumber`,
   * where the default is 2.
   */
  decimalPoint?: number;
  showTrailingZeros?: boolean;
  /** Whether to prefix positive numbers with "+". Negative numbers always have a minus sign. */
  addSign?: boolean;
  leftSide?: string;
  rightSide?: string;
};

/** Cached, because creating a formatter takes a hundred times longer than using it. */
const numberFormatters = new Map<string, Intl.NumberFormat>();

function getNumberFormatter(locale: Locale, minDecimals: number, maxDecimals: number, useGrouping = true) {
  const id = `${locale} ${minDecimals} ${maxDecimals} ${useGrouping}`;
  let formatter = numberFormatters.get(id);
  if (!formatter) {
    formatter = new Intl.NumberFormat(locale, {
      minimumFractionDigits: minDecimals,
      maximumFractionDigits: maxDecimals,
      // By default, the language determines the grouping. For example, Spanish and Polish write 1234,5 without a
      // separator.
      ...(useGrouping ? {} : { useGrouping }),
    });
    numberFormatters.set(id, formatter);
  }
  return formatter;
}

const machineNumberPattern = /^[+-]?(\d+\.?\d*|\.\d+)(e[+-]?\d+)?$/i;

/** Parses a number and counts its fractional digits. Returns undefined if the value isn't a number. */
function parseNumeric(value: Numeric) {
  const text = typeof value === 'number' ? String(Number(value.toPrecision(15))) : (value?.trim() ?? '');
  if (!machineNumberPattern.test(text) || !Number.isFinite(Number(text))) return undefined;
  const [digits = '', exponent = '0'] = text.toLowerCase().split('e');
  const decimals = (digits.split('.')[1]?.length ?? 0) - Number(exponent);
  return { number: Number(text), decimals };
}

/**
 * Formats a number for a language, with an optional prefix and suffix. Returns an empty string if the value isn't a
 * number.
 */
export function formatNumber(value: Numeric, options: NumberOptions = {}) {
  const { locale, decimalPoint, showTrailingZeros = true, addSign, leftSide = '', rightSide = '' } = options;
  const parsed = parseNumeric(value);
  if (!parsed) return '';
  // Formatters throw if the number of decimals is out of range, and back ends can send any precision.
  const maxDecimals = Math.min(Math.max(Math.trunc(decimalPoint ?? parsed.decimals) || 0, 0), 20);
  const digits = getNumberFormatter(locale || Locale.en, showTrailingZeros ? maxDecimals : 0, maxDecimals).format(
    Math.abs(parsed.number),
  );
  // A number that rounds to 0 has no sign.
  const isZero = !/[1-9]/.test(digits);
  const sign = isZero ? '' : parsed.number < 0 ? '-' : addSign ? '+' : '';
  return sign + leftSide + digits + rightSide;
}

/** Formats a percentage. For example, 12.5 becomes "12.5%". */
export const formatPercentageNumber = (value: Numeric, options: NumberOptions = {}) =>
  formatNumber(value, { ...options, rightSide: '%' });

/** Returns the `num` function for a language. */
export const getNumberTranslator =
  (locale: Locale) =>
  (value: Numeric, decimals?: number, addSign = false, isQuantity = false) =>
    formatNumber(value, { locale, decimalPoint: decimals, addSign, showTrailingZeros: !isQuantity });

/**
 * Formats a number for use in a sentence, with the language's decimal separator but without grouping or floating-point
 * errors.
 */
export const formatPlainNumber = (value: number, locale: Locale) =>
  getNumberFormatter(locale, 0, 8, false).format(value);

/**
 * Returns a language's separators, extracted from a formatted number that is large enough to be grouped in every
 * language.
 */
export function getNumberSeparators(locale: Locale) {
  const [group = ',', decimal = '.'] = getNumberFormatter(locale, 1, 1).format(1234567.5).match(/\D/g)?.slice(1) ?? [];
  return { group, decimal };
}
