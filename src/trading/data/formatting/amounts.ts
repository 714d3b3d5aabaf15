import { CurrencyCode, Locale } from '~/design-system';

/** The formatted value, or "-" where there is nothing to show. */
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

/** An account's currency as formatters take it. While it isn't known, an amount stands alone and not in dollars. */
export const mapToCurrencyCode = (currency = ''): string => currency;

/** A field's text as a number; nothing when it is empty or none. */
export function numberOrUndefined(text: string | null | undefined): number | undefined {
  const value = text?.trim() ? Number(text) : NaN;
  return Number.isNaN(value) ? undefined : value;
}
