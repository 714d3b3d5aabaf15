import { useLocale } from '~/design-system';
import { TransferMethod } from '../../core/accounts/TransferMethod';
import { type FundingMessage, message } from '../../translations';
import { InlineLink } from '../../core/ui/InlineLink';
import { getAllowedPaymentMethods } from '../methods/allowedMethods';
import { useTransferMethodConfig } from '../methods/useTransferMethodConfig';
import { type DepositStepProps, getDestinationAccount } from '../steps/DepositStepProps';

/**
 * Returns a sentence with links to FAST and PayNow, or to only one of them if the account can't use both. Returns
 * undefined if it can use neither.
 */
export function useFasterMethodsMessage(
  { state, dispatch }: DepositStepProps,
  bothMethodsMessage: FundingMessage,
  oneMethodMessage: FundingMessage,
) {
  const { lang } = useLocale();
  const methods = useTransferMethodConfig().getDepositTransferMethodConfig();
  const allowed = getAllowedPaymentMethods(
    state.depositDetails.allPaymentMethods,
    methods,
    getDestinationAccount(state).currency,
  );
  const linkTo = (wanted: TransferMethod, text: FundingMessage) => {
    const payload = allowed.find(({ method }) => method === wanted);
    return (
      payload && (
        <InlineLink onPress={() => dispatch({ type: 'SET_SELECTED_PAYMENT', payload })}>{lang(text)}</InlineLink>
      )
    );
  };
  const fastTransferLink = linkTo(TransferMethod.DBSFast, message('dbs.FASTTransfer'));
  const payNowOrQRCodeLink = linkTo(TransferMethod.DBSPayNow, message('dbs.payNowOrQRCode'));
  if (fastTransferLink && payNowOrQRCodeLink) return lang(bothMethodsMessage, { fastTransferLink, payNowOrQRCodeLink });
  const link = fastTransferLink ?? payNowOrQRCodeLink;
  return link && lang(oneMethodMessage, { link });
}
