/*
 * Chooses what a Spreedly deposit shows: the web view in Halvix mode, otherwise the component for
 * `currentStep` in the deposit state. The form leads to the confirm step directly or through card
 * verification, and a refused charge can send the user from the confirm step back to verification.
 * The steps share their data through `spreedlyPayment`.
 */
import { events } from '../../core/analytics/events';
import { GTM } from '../../core/analytics/GTM';
import { CompletePage } from '../../flow/CompletePage';
import { PrintID } from '../../ui-kit/CompletePageButtons';
import { CardDepositSummary } from '../card-payment/CardDepositSummary';
import { useDepositConfig } from '../DepositConfig';
import { SpreedlyStep } from '../state/spreedlyPayment';
import { type DepositStepProps } from '../steps/DepositStepProps';
import { useCompletePageProps } from '../steps/useCompletePageProps';
import { SpreedlyConfirmStep } from './SpreedlyConfirmStep';
import { SpreedlyInitStep } from './SpreedlyInitStep';
import { getSpreedlyCard } from './spreedlyRules';
import { SpreedlyVerifyCardStep } from './SpreedlyVerifyCardStep';
import { WebViewCardDeposit } from './WebViewCardDeposit';

/**
 * `SpreedlyCompleteStep` can be used before its declaration because function declarations are
 * hoisted.
 */
const steps = {
  [SpreedlyStep.INIT]: SpreedlyInitStep,
  [SpreedlyStep.VERIFY]: SpreedlyVerifyCardStep,
  [SpreedlyStep.CONFIRM]: SpreedlyConfirmStep,
  [SpreedlyStep.COMPLETE]: SpreedlyCompleteStep,
};

/** Card deposit through Spreedly. The app shows the portal's page for it in a web view. */
export function SpreedlyDeposit(props: DepositStepProps) {
  const { isHalvixMode } = useDepositConfig();
  if (isHalvixMode) return <WebViewCardDeposit {...props} processor="spreedly" />;
  // A new step value mounts a different component, so local state such as a pending bank challenge
  // doesn't survive the change.
  const Step = steps[props.state.spreedlyPayment.currentStep];
  return <Step {...props} />;
}

function SpreedlyCompleteStep({ state, dispatch }: DepositStepProps) {
  const { gtm, getRepeatButton, leaveProperties } = useCompletePageProps({ state, dispatch });
  // The receipt reads the same state as the confirm step, so it shows the amount and card that
  // were charged.
  const { amount } = state.spreedlyPayment;
  return (
    <CompletePage
      printId={PrintID.braintree}
      events={[]}
      gtm={gtm(GTM.METHOD_SPREEDLY, amount)}
      repeatButton={getRepeatButton(events.SPREEDLY_DEPOSIT_AGAIN)}
      leaveProperties={leaveProperties}
    >
      <CardDepositSummary state={state} amount={amount} card={getSpreedlyCard(state.spreedlyPayment)} done />
    </CompletePage>
  );
}
