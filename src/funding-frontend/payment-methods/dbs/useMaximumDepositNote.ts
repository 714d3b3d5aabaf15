import { useLocale } from '~/design-system';
import { formatCurrencyNumber } from '~/design-system/funding';
import { message } from '../../translations';
import { type DepositState } from '../state/depositState';

/**
 * Returns a list with an instruction about the maximum amount per payment. The list is empty if there is no maximum.
 */
export function useMaximumDepositNote({ depositDetails }: DepositState) {
  const { lang, locale } = useLocale();
  const { selectedAccount, selectedPaymentMethod } = depositDetails;
  const maximum = selectedPaymentMethod?.maxDepositAmount;
  if (!maximum) return [];
  const limit = formatCurrencyNumber(maximum, {
    currencyCode: selectedAccount?.currency,
    locale,
    showCurrencyCode: true,
  });
  return [{ text: lang(message('dbs.limit'), { limit }) }];
}
