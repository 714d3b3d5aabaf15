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
 * Returns the account currency for formatters. Defaults to an empty string, so that amounts aren't shown in dollars
 * until the currency is known.
 */
export const mapToCurrencyCode = (currency = ''): string => currency;

/** Parses the content of an input field. Returns undefined for empty or non-numeric input. */
export function numberOrUndefined(text: string | null | undefined): number | undefined {
  const value = text?.trim() ? Number(text) : NaN;
  return Number.isNaN(value) ? undefined : value;
}
