import { CardDetails } from '../cards/CardDetails';
import { VerifyStep } from '../cards/VerifyStep';
import { withdrawalMethod } from '../methods/withdrawalMethods';
import { useNextPayment } from '../../flow/FlowContext';
import { PaypalDetails } from '../paypal/PaypalDetails';
import { draftOf, type WithdrawalStepProps } from '../state/withdrawalState';
import { AmountPage } from './AmountPage';
import { CompleteWithdrawal } from './CompleteWithdrawal';
import { ConfirmWithdrawal } from './ConfirmWithdrawal';
import { useViewEvent } from './useViewEvent';
import { WithdrawalInit } from './WithdrawalInit';
import { WithdrawalUploadBankDocument } from './WithdrawalUploadBankDocument';

/** The steps of the chosen method. */
export function Payment(props: WithdrawalStepProps) {
  const { methodStep: step, withdrawalDetails } = props.state;
  useNextPayment(withdrawalDetails.selectedPaymentMethod?.method);
  switch (step?.name) {
    case 'ownership':
      return <WithdrawalInit {...props} />;
    case 'upload':
      return <WithdrawalUploadBankDocument {...props} />;
    case 'details':
      return <WithdrawalDetails {...props} />;
    case 'verify':
      return <VerifyStep {...props} />;
    case 'confirm':
      return <ConfirmWithdrawal {...props} />;
    case 'complete':
      return <CompleteWithdrawal {...props} referenceId={step.referenceId} />;
    default:
      return null;
  }
}

const pages = { card: CardDetails, paypal: PaypalDetails, bank: AmountPage, none: AmountPage };

function WithdrawalDetails(props: WithdrawalStepProps) {
  const { destination, events } = withdrawalMethod(draftOf(props.state).method.method);
  useViewEvent(events.details);
  const Page = pages[destination];
  return <Page {...props} />;
}
