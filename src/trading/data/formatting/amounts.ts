import { CurrencyCode, Locale } from '~/design-system';

/** Formats a positive value. Returns "-" if it is missing, zero or negative. */
export const formatNumericValue = (
  value: number | null | undefined,
  precision: number,
  format: (value: number, precision: number) => string,
): string => (value && value > 0 ? format(value, precision) : '-');

export const getCurrencyParameters = (locale: Locale = Locale.en, currencyCode: string = CurrencyCode.USD) => ({
  currencyCode,
  showCurrencySign: true,
  showCurrencyCode: false,
  showTrailingZeros: true,
  locale,
});

/**
 * Returns the account's currency for use in formatters. While it is unknown, amounts are shown without a currency
 * instead of in dollars.
 */
export const mapToCurrencyCode = (currency = ''): string => currency;

/** Parses the text of an input field. Returns undefined if it is empty or not a number. */
export function numberOrUndefined(text: string | null | undefined): number | undefined {
  const value = text?.trim() ? Number(text) : NaN;
  return Number.isNaN(value) ? undefined : value;
}
