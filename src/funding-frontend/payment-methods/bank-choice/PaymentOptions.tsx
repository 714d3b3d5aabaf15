import { TransferMethod } from '../../core/accounts/TransferMethod';
import { AchBankPaymentOption } from './AchBankPaymentOption';
import { BankPaymentOption, type PaymentOptionProps } from './BankPaymentOption';

/** Bank account dropdown for the selected payment method. Renders nothing if the method doesn't need a bank account. */
export function PaymentOptions({
  onAchAdvanceCheck,
  ...option
}: PaymentOptionProps & { onAchAdvanceCheck: () => void }) {
  switch (option.state.depositDetails.selectedPaymentMethod?.method) {
    case TransferMethod.Wire:
    case TransferMethod.Check:
      return <BankPaymentOption {...option} />;
    case TransferMethod.PayflowACH:
      return <AchBankPaymentOption {...option} onAchAdvanceCheck={onAchAdvanceCheck} />;
    default:
      return null;
  }
}
