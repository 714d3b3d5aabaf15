import Big from 'big.js';
import { getNumberSeparators, type Locale } from '~/design-system';
import { formatCurrencyNumber } from '~/design-system/funding-ui-kit';

function lookUpCurrencyDecimals(currency: string | undefined) {
  try {
    const { maximumFractionDigits: digits } = new Intl.NumberFormat('en', {
      style: 'currency',
      currency,
    }).resolvedOptions();
    return digits ?? 2;
  } catch {
    return 2; // unknown currency
  }
}

const currencyDecimalsCache = new Map<string | undefined, number>();

/**
 * Returns the number of decimals of a currency, for example 0 for yen. Cached, because this is called for every amount.
 */
export function getCurrencyDecimals(currency: string | undefined) {
  const decimals = currencyDecimalsCache.get(currency) ?? lookUpCurrencyDecimals(currency);
  currencyDecimalsCache.set(currency, decimals);
  return decimals;
}

type Amount = Parameters<typeof formatCurrencyNumber>[0] | Big;
type FormatMoneyOptions = Omit<Parameters<typeof formatCurrencyNumber>[1], 'decimalPoint' | 'showTrailingZeros'>;

const format = (amount: Amount, showTrailingZeros: boolean, options: FormatMoneyOptions) =>
  formatCurrencyNumber(amount instanceof Big ? amount.toFixed() : amount, {
    ...options,
    showTrailingZeros,
    decimalPoint: getCurrencyDecimals(options.currencyCode),
  });

/** Replaces the decimal point with the locale's separator, and keeps all digits that the back end has sent. */
export const localiseDecimalSeparator = (value: string | number, locale: Locale) =>
  String(value).replace('.', getNumberSeparators(locale).decimal);

/** Formats an amount with exactly the decimals of its currency. */
export const formatMoney = (amount: Amount, options: FormatMoneyOptions) => format(amount, true, options);

/** Like `formatMoney`, but omits the decimals of a whole number: "$10,000" and "$1,500.50". */
export const formatShortMoney = (amount: Amount, options: FormatMoneyOptions) =>
  format(amount, !Number.isInteger(Number(amount)), options);
