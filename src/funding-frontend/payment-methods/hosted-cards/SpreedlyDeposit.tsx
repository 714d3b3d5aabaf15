import { events } from '../../core/analytics/events';
import { GTM } from '../../core/analytics/GTM';
import { CompletePage } from '../../flow/CompletePage';
import { PrintID } from '../../ui-kit/LastPageButtons';
import { CardSummary } from '../card-payment/CardSummary';
import { useDepositConfig } from '../DepositConfig';
import { SpreedlyStep } from '../state/spreedlyPayment';
import { type DepositStepProps } from '../steps/DepositStepProps';
import { useLastPage } from '../steps/useLastPage';
import { SpreedlyConfirm } from './SpreedlyConfirm';
import { SpreedlyInit } from './SpreedlyInit';
import { spreedlyCard } from './spreedlyRules';
import { SpreedlyVerify } from './SpreedlyVerify';
import { WebHostedDeposit } from './WebHostedDeposit';

const steps = {
  [SpreedlyStep.INIT]: SpreedlyInit,
  [SpreedlyStep.VERIFY]: SpreedlyVerify,
  [SpreedlyStep.CONFIRM]: SpreedlyConfirm,
  [SpreedlyStep.COMPLETE]: SpreedlyComplete,
};

/** A deposit by card through Spreedly. The app leaves it to the portal's page. */
export function SpreedlyDeposit(props: DepositStepProps) {
  const { isHalvixMode } = useDepositConfig();
  if (isHalvixMode) return <WebHostedDeposit {...props} processor="spreedly" />;
  const Step = steps[props.state.spreedlyPayment.currentStep];
  return <Step {...props} />;
}

function SpreedlyComplete({ state, dispatch }: DepositStepProps) {
  const { gtm, again, leaveProperties } = useLastPage({ state, dispatch });
  const { amount } = state.spreedlyPayment;
  return (
    <CompletePage
      printId={PrintID.braintree}
      events={[]}
      gtm={gtm(GTM.METHOD_SPREEDLY, amount)}
      again={again(events.SPREEDLY_DEPOSIT_AGAIN)}
      leaveProperties={leaveProperties}
    >
      <CardSummary state={state} amount={amount} card={spreedlyCard(state.spreedlyPayment)} done />
    </CompletePage>
  );
}
