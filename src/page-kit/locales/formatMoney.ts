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
    return 2; // no such currency
  }
}

const currencyDecimalsCache = new Map<string | undefined, number>();

/** How many decimals a currency has: yen have none. Asked for with every amount, so each is found out once. */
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

/** A figure digit by digit as a back end wrote it, but for the language's decimal mark. */
export const localiseDecimalSeparator = (value: string | number, locale: Locale) =>
  String(value).replace('.', getNumberSeparators(locale).decimal);

/** An amount with all the decimals of its currency, and no more. */
export const formatMoney = (amount: Amount, options: FormatMoneyOptions) => format(amount, true, options);

/** The same, but a round amount goes without its zeros: "$10,000" and "$1,500.50". */
export const formatShortMoney = (amount: Amount, options: FormatMoneyOptions) =>
  format(amount, !Number.isInteger(Number(amount)), options);
