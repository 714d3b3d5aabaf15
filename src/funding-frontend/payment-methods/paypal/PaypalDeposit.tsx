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

/** Deposit that the user approves on PayPal's page. It is settled when the user returns. */
export function PaypalDeposit(props: DepositStepProps) {
  const Step = steps[props.state.paypalPayment.currentStep];
  return <Step {...props} />;
}
