/*
 * Maps the current method step in the state to the component that renders it. Each component gets
 * the same state and dispatch, and moves on by dispatching an action that changes the step. The
 * details step makes a second choice, by the destination type of the selected method.
 */
import { WithdrawalCardStep } from '../cards/WithdrawalCardStep';
import { VerifyCardStep } from '../cards/VerifyCardStep';
import { withdrawalMethod } from '../methods/withdrawalMethods';
import { useClearLastPaymentOutcome } from '../../flow/PaymentFlowContext';
import { WithdrawalPaypalStep } from '../paypal/WithdrawalPaypalStep';
import { getWithdrawalDraft, type WithdrawalStepProps } from '../state/withdrawalState';
import { WithdrawalAmountPage } from './WithdrawalAmountPage';
import { CompleteWithdrawal } from './CompleteWithdrawal';
import { ConfirmWithdrawal } from './ConfirmWithdrawal';
import { useTrackPageView } from './useTrackPageView';
import { WithdrawalInit } from './WithdrawalInit';
import { WithdrawalUploadBankDocument } from './WithdrawalUploadBankDocument';

/** Renders the current step of the selected withdrawal method. */
export function Payment(props: WithdrawalStepProps) {
  const { methodStep: step, withdrawalDetails } = props.state;
  // As a hook, this has to run before the switch, whichever step is shown. The method is still
  // undefined until the user has selected one.
  useClearLastPaymentOutcome(withdrawalDetails.selectedPaymentMethod?.method);
  switch (step?.name) {
    case 'ownership':
      return <WithdrawalInit {...props} />;
    case 'upload':
      return <WithdrawalUploadBankDocument {...props} />;
    case 'details':
      return <WithdrawalDetails {...props} />;
    case 'verify':
      return <VerifyCardStep {...props} />;
    case 'confirm':
      return <ConfirmWithdrawal {...props} />;
    case 'complete':
      return <CompleteWithdrawal {...props} referenceId={step.referenceId} />;
    default:
      return null;
  }
}

/**
 * Bank transfers and methods without a destination use the plain amount page, which then renders
 * no destination selector.
 */
const pages = {
  card: WithdrawalCardStep,
  paypal: WithdrawalPaypalStep,
  bank: WithdrawalAmountPage,
  none: WithdrawalAmountPage,
};

/**
 * Being a component of its own, it reads the draft and tracks the page view only when the details
 * step is shown. `Page` is capitalised because JSX treats lowercase names as built-in elements.
 */
function WithdrawalDetails(props: WithdrawalStepProps) {
  const { destination, events } = withdrawalMethod(getWithdrawalDraft(props.state).method.method);
  useTrackPageView(events.details);
  const Page = pages[destination];
  return <Page {...props} />;
}
