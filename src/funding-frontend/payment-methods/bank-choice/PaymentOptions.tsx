import { TransferMethod } from '../../core/accounts/TransferMethod';
import { AchBankPaymentOption } from './AchBankPaymentOption';
import { BankPaymentOption, type PaymentOptionProps } from './BankPaymentOption';

/** Bank account dropdown, if the payment method needs one. */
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
