import { type Locale } from '~/design-system';
import { formatMoney } from '~/page-kit';
import { type ZelmoAccount } from './zelmoAccount';

/** An amount in the account's currency, by its sign where it has one. */
export const formatAccountMoney = (amount: number | string, { currency }: ZelmoAccount, locale: Locale) =>
  formatMoney(amount, {
    currencyCode: currency,
    locale,
    showCurrencySign: true,
    showCurrencyCode: currency === 'CHF',
  });
