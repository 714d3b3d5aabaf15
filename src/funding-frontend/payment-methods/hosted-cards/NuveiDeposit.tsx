import { events } from '../../core/analytics/events';
import { GTM } from '../../core/analytics/GTM';
import { useAnalytics } from '../../core/analytics/AnalyticsProvider';
import { CompletePage } from '../../flow/CompletePage';
import { PrintID } from '../../ui-kit/LastPageButtons';
import { filterNuveiAccounts } from '../card-payment/cardRules';
import { CardSummary } from '../card-payment/CardSummary';
import { useDepositConfig } from '../DepositConfig';
import { NuveiStep } from '../state/otherPayments';
import { type DepositStepProps } from '../steps/DepositStepProps';
import { useLastPage } from '../steps/useLastPage';
import { CardForm } from './CardForm';
import { NuveiConfirm } from './NuveiConfirm';
import { savedNuveiCard } from './savedNuveiCard';
import { useDepositMoves } from './useDepositMoves';
import { useNuvei } from './useNuvei';
import { WebHostedDeposit } from './WebHostedDeposit';

const steps = {
  [NuveiStep.INIT]: NuveiInit,
  [NuveiStep.CONFIRM]: NuveiConfirm,
  [NuveiStep.COMPLETE]: NuveiComplete,
};

/** A deposit by card through Nuvei. The app leaves it to the portal's page. */
export function NuveiDeposit(props: DepositStepProps) {
  const { isHalvixMode } = useDepositConfig();
  if (isHalvixMode) return <WebHostedDeposit {...props} processor="nuvei" />;
  const Step = steps[props.state.nuveiPayment.currentStep];
  return <Step {...props} />;
}

function NuveiInit({ state, depositLimit }: DepositStepProps) {
  const { move } = useDepositMoves();
  const { track } = useAnalytics();
  const client = useNuvei();
  const { amount, selectedCard } = state.nuveiPayment;
  return (
    <CardForm
      state={state}
      depositLimit={depositLimit}
      method="nuvei"
      client={client}
      offered={filterNuveiAccounts}
      amount={amount}
      card={selectedCard}
      onAmount={(payload) => move({ type: 'NUVEI_SET_AMOUNT', payload })}
      onCard={(payload) => {
        void track(payload ? events.NUVEI_TOKENIZED_CARD_SELECTED : events.NUVEI_ADD_NEW_CARD_SELECTED);
        move({ type: 'NUVEI_SET_CARD', payload });
      }}
      onContinue={() => {
        void track(events.NUVEI_DEPOSIT);
        move({ type: 'NUVEI_SHOW_CONFIRM_DEPOSIT' });
      }}
    />
  );
}

function NuveiComplete({ state, dispatch }: DepositStepProps) {
  const { gtm, again, leaveProperties } = useLastPage({ state, dispatch });
  const { amount } = state.nuveiPayment;
  return (
    <CompletePage
      printId={PrintID.braintree}
      events={[]}
      gtm={gtm(GTM.METHOD_NUVEI, amount)}
      again={again(events.NUVEI_DEPOSIT_AGAIN)}
      leaveProperties={leaveProperties}
    >
      <CardSummary state={state} amount={amount} card={savedNuveiCard(state.nuveiPayment)} done />
    </CompletePage>
  );
}
