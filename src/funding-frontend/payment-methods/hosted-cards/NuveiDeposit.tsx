/*
 * Chooses what a Nuvei deposit shows. In Halvix mode, everything is handed to the web view.
 * Otherwise, `currentStep` in the deposit state selects the form, the confirm step or the receipt,
 * and the steps move on by sending actions that change this state. Amount and card therefore live
 * in `nuveiPayment` rather than in a component, and the later steps read them from there.
 */
import { events } from '../../core/analytics/events';
import { GTM } from '../../core/analytics/GTM';
import { useAnalytics } from '../../core/analytics/AnalyticsProvider';
import { CompletePage } from '../../flow/CompletePage';
import { PrintID } from '../../ui-kit/CompletePageButtons';
import { filterNuveiAccounts } from '../card-payment/cardRules';
import { CardDepositSummary } from '../card-payment/CardDepositSummary';
import { useDepositConfig } from '../DepositConfig';
import { NuveiStep } from '../state/otherPayments';
import { type DepositStepProps } from '../steps/DepositStepProps';
import { useCompletePageProps } from '../steps/useCompletePageProps';
import { CardDepositForm } from './CardDepositForm';
import { NuveiConfirmStep } from './NuveiConfirmStep';
import { getSavedNuveiCard } from './getSavedNuveiCard';
import { useDepositStepNavigation } from './useDepositStepNavigation';
import { useNuvei } from './useNuvei';
import { WebViewCardDeposit } from './WebViewCardDeposit';

/**
 * Two of these components are declared further down. That works because function declarations are
 * hoisted; as `const` arrow functions they would throw here when the module loads.
 */
const steps = {
  [NuveiStep.INIT]: NuveiInitStep,
  [NuveiStep.CONFIRM]: NuveiConfirmStep,
  [NuveiStep.COMPLETE]: NuveiCompleteStep,
};

/** Card deposit through Nuvei. The app shows the portal's page for it in a web view. */
export function NuveiDeposit(props: DepositStepProps) {
  const { isHalvixMode } = useDepositConfig();
  if (isHalvixMode) return <WebViewCardDeposit {...props} processor="nuvei" />;
  // Each step is rendered as its own component, so its hooks and local state start afresh when the
  // step changes.
  const Step = steps[props.state.nuveiPayment.currentStep];
  return <Step {...props} />;
}

function NuveiInitStep({ state, depositLimit }: DepositStepProps) {
  const { sendAction } = useDepositStepNavigation();
  const { track } = useAnalytics();
  const client = useNuvei();
  const { amount, selectedCard } = state.nuveiPayment;
  return (
    <CardDepositForm
      state={state}
      depositLimit={depositLimit}
      method="nuvei"
      client={client}
      filterCards={filterNuveiAccounts}
      amount={amount}
      card={selectedCard}
      onAmountChange={(payload) => sendAction({ type: 'NUVEI_SET_AMOUNT', payload })}
      onCardSelect={(payload) => {
        // A null payload stands for a new card, so the two choices are tracked as different
        // events. The action is sent in both cases, which also clears an earlier saved card.
        void track(payload ? events.NUVEI_TOKENIZED_CARD_SELECTED : events.NUVEI_ADD_NEW_CARD_SELECTED);
        sendAction({ type: 'NUVEI_SET_CARD', payload });
      }}
      onContinue={() => {
        // This step sends no request for the payment. It just moves to the confirm step, which
        // opens the order.
        void track(events.NUVEI_DEPOSIT);
        sendAction({ type: 'NUVEI_SHOW_CONFIRM_DEPOSIT' });
      }}
    />
  );
}

/**
 * The receipt is built from the amount and card still held in the state, so these must not be
 * reset before the user leaves this step.
 */
function NuveiCompleteStep({ state, dispatch }: DepositStepProps) {
  const { gtm, getRepeatButton, leaveProperties } = useCompletePageProps({ state, dispatch });
  const { amount } = state.nuveiPayment;
  return (
    <CompletePage
      printId={PrintID.braintree}
      events={[]}
      gtm={gtm(GTM.METHOD_NUVEI, amount)}
      repeatButton={getRepeatButton(events.NUVEI_DEPOSIT_AGAIN)}
      leaveProperties={leaveProperties}
    >
      <CardDepositSummary state={state} amount={amount} card={getSavedNuveiCard(state.nuveiPayment)} done />
    </CompletePage>
  );
}
