/*
 * Looks up the fee text for a payment method in the user's division and translates it.
 */
import { useLocale } from '~/design-system';
import { getLabel } from '~/page-kit';
import { type TransferMethod } from '../../core/accounts/TransferMethod';
import { commonMessages } from '../../core/locales/commonMessages';
import { useCurrentUser } from '../../core/user/UserProvider';
import { type FundingMessage } from '../../translations';

const fees: Readonly<Record<string, FundingMessage>> = commonMessages.paymentMethods.fees;

/** Returns a function that describes the fee for a payment method. Only some divisions charge fees. */
export function useTransferMethodFees() {
  const { lang } = useLocale();
  const division = useCurrentUser()?.division_id;
  return {
    getFeeMessage: (method: TransferMethod | undefined) => {
      if (division === undefined || !method) return undefined;
      // A fee text for the method itself takes precedence over the division's default. If neither
      // exists, the result is undefined and there is no fee to show.
      const fee = getLabel(fees, method, division) ?? getLabel(fees, 'feesDefault', division);
      return fee && lang(fee);
    },
  };
}
