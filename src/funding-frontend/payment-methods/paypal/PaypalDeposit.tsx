import { PaypalStep } from '../state/otherPayments';
import { type DepositStepProps } from '../steps/DepositStepProps';
import { CompleteDeposit } from './CompleteDeposit';
import { PaypalAmount } from './PaypalAmount';
import { PaypalProcessing } from './PaypalProcessing';

const steps = {
  [PaypalStep.DEPOSIT_AMOUNT]: PaypalAmount,
  [PaypalStep.PROCESSING]: PaypalProcessing,
  [PaypalStep.COMPLETE]: CompleteDeposit,
};

/** A deposit that the user approves at PayPal; back here, it is settled. */
export function PaypalDeposit(props: DepositStepProps) {
  const Step = steps[props.state.paypalPayment.currentStep];
  return <Step {...props} />;
}
