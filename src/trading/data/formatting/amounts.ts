import { CurrencyCode, Locale } from '~/design-system';

/** The formatted value, or "-" where there is nothing to show. */
export const formatNumericValue = (
  value: number | null | undefined,
  precision: number,
  format: (value: number, precision: number) => string,
): string => (value && value > 0 ? format(value, precision) : '-');

export const getCurrencyParameters = (locale: Locale = Locale.en, currencyCode: CurrencyCode = CurrencyCode.USD) => ({
  currencyCode,
  showCurrencySign: true,
  showCurrencyCode: false,
  showTrailingZeros: true,
  locale,
});

/** An account's currency as the design system's formatters take it; nothing for one they don't know. */
export const mapToCurrencyCode = (currency?: string): CurrencyCode | undefined =>
  Object.values(CurrencyCode).find((code) => code === currency);

/** A field's text as a number; nothing when it is empty or none. */
export function numberOrUndefined(text: string | null | undefined): number | undefined {
  const value = text?.trim() ? Number(text) : NaN;
  return Number.isNaN(value) ? undefined : value;
}
