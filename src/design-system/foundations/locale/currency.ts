import { Locale } from './Locale';
import { formatNumber, type NumberOptions, type Numeric } from './numbers';

export enum CurrencyCode {
  AUD = 'AUD',
  CAD = 'CAD',
  CHF = 'CHF',
  CZK = 'CZK',
  EUR = 'EUR',
  GBP = 'GBP',
  HKD = 'HKD',
  JPY = 'JPY',
  PLN = 'PLN',
  RON = 'RON',
  SGD = 'SGD',
  USD = 'USD',
}

export enum CurrencySignPosition {
  Left = 'left',
  Right = 'right',
  None = 'none',
}

/** Currency signs that override the platform's own, which would be "US$" or "CA$" in some languages. */
const currencySigns = new Map<string, string>(
  Object.entries({
    AUD: '$',
    CAD: '$',
    HKD: '$',
    SGD: '$',
    USD: '$',
    GBP: '£',
    JPY: '¥',
    EUR: '€',
    CZK: 'Kč',
    PLN: 'zł',
  }),
);

type CurrencyFormatDetails = {
  currencySign: string;
  currencyCode: string;
  currencySignPosition: CurrencySignPosition;
};

const formatDetailsCache = new Map<string, CurrencyFormatDetails>();

function createCurrencyFormatDetails(currencyCode: string, locale: Locale): CurrencyFormatDetails {
  const withoutSign = { currencySign: '', currencyCode, currencySignPosition: CurrencySignPosition.None };
  if (currencyCode === CurrencyCode.CHF) return withoutSign;
  try {
    const zero = new Intl.NumberFormat(locale, {
      style: 'currency',
      currency: currencyCode,
      minimumFractionDigits: 0,
      maximumFractionDigits: 0,
    }).format(0);
    const symbol = zero.replace('0', '').trim();
    return {
      currencySign: currencySigns.get(currencyCode) ?? symbol,
      currencyCode,
      currencySignPosition: zero.startsWith(symbol) ? CurrencySignPosition.Left : CurrencySignPosition.Right,
    };
  } catch {
    return withoutSign; // unknown currency
  }
}

/** Returns a currency's sign, and the side of the number on which the language places the sign. */
export function getCurrencyFormatDetails(currencyCode: string, locale: Locale = Locale.en) {
  const id = `${currencyCode} ${locale}`;
  let details = formatDetailsCache.get(id);
  if (!details) formatDetailsCache.set(id, (details = createCurrencyFormatDetails(currencyCode, locale || Locale.en)));
  return details;
}

export type CurrencyOptions = Omit<NumberOptions, 'leftSide' | 'rightSide'> & {
  currencyCode: string | undefined;
  showCurrencySign?: boolean;
  showCurrencyCode?: boolean;
};

const isCurrencyCode = (text: string | undefined): text is string => /^[a-z]{3}$/i.test(text ?? '');

/**
 * Formats an amount with the requested currency sign and code. Returns only the number if the currency code is invalid.
 */
export function formatCurrencyNumber(value: Numeric, options: CurrencyOptions) {
  const {
    currencyCode,
    showCurrencySign,
    showCurrencyCode,
    decimalPoint = 2,
    showTrailingZeros = false,
    ...rest
  } = options;
  const number = { ...rest, decimalPoint, showTrailingZeros };
  if (!isCurrencyCode(currencyCode)) return formatNumber(value, number);
  const { currencySign, currencySignPosition } = getCurrencyFormatDetails(currencyCode, options.locale);
  const signPosition = showCurrencySign ? currencySignPosition : CurrencySignPosition.None;
  return formatNumber(value, {
    ...number,
    leftSide: signPosition === CurrencySignPosition.Left ? currencySign : '',
    rightSide:
      (signPosition === CurrencySignPosition.Right ? ` ${currencySign}` : '') +
      (showCurrencyCode ? ` ${currencyCode}` : ''),
  });
}
