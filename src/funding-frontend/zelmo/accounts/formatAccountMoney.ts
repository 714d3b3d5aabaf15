import { type Locale } from '~/design-system';
import { formatMoney } from '~/page-kit';
import { type ZelmoAccount } from './zelmoAccount';

/** Formats an amount in the account's currency, with the currency symbol if there is one. */
export const formatAccountMoney = (amount: number | string, { currency }: ZelmoAccount, locale: Locale) =>
  formatMoney(amount, {
    currencyCode: currency,
    locale,
    showCurrencySign: true,
    showCurrencyCode: currency === 'CHF',
  });
