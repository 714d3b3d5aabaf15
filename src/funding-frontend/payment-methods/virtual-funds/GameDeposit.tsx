/*
 * Runs the virtual funds deposit in three pages chosen by `gamePayment.currentStep`: enter an
 * amount, confirm it, see the result. The pages share the amount and destination account through
 * the deposit state and move on by dispatching actions. The request is sent only from the
 * confirmation page, and the last page follows only if the payment ends as done. A destination
 * account must be selected beforehand, because each page reads it and throws without one.
 */
import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import { GridBasis } from '~/design-system/funding';
import { useAnalytics } from '../../core/analytics/AnalyticsProvider';
import { events } from '../../core/analytics/events';
import { GTM } from '../../core/analytics/GTM';
import { commonMessages } from '../../core/locales/commonMessages';
import { useDivisionConfig } from '../../core/user/DivisionConfigProvider';
import { CompletePage } from '../../flow/CompletePage';
import { ConfirmPage } from '../../flow/ConfirmPage';
import { Summary } from '../../flow/Summary';
import { usePayment } from '../../flow/usePayment';
import { message } from '../../translations';
import { BackButton } from '../../ui-kit/BackButton';
import { PrintID } from '../../ui-kit/CompletePageButtons';
import { DepositAmountOptions } from '../amount/amountOptions';
import { DepositAmount } from '../amount/DepositAmount';
import { GameStep } from '../state/otherPayments';
import { ContinueButton } from '../steps/ContinueButton';
import { type DepositStepProps, getDestinationAccount } from '../steps/DepositStepProps';
import { DestinationAccountName } from '../steps/DestinationAccountName';
import { requirePaymentId } from '../steps/requirePaymentId';
import { useCompletePageProps } from '../steps/useCompletePageProps';
import { useGame } from './useGame';

type Props = Pick<DepositStepProps, 'state' | 'dispatch'>;

/**
 * Has an entry for each GameStep, so a new step needs its page here.
 */
const steps = {
  [GameStep.INIT]: InitDeposit,
  [GameStep.CONFIRM]: ConfirmDeposit,
  [GameStep.COMPLETE]: CompleteDeposit,
};

/** Adds virtual funds to a demo account. */
export function GameDeposit({ state, dispatch }: Props) {
  // Each step is a different component, so React discards a page's local state when the step
  // changes, including that of `usePayment`.
  const Step = steps[state.gamePayment.currentStep];
  return <Step state={state} dispatch={dispatch} />;
}

function InitDeposit({ state, dispatch }: Props) {
  // In the one-step layout the selection stays beside the payment, so no back button is needed.
  // Until a division configuration is available, the button is shown.
  const isOneStep = useDivisionConfig()?.oneStepDepositFlow;
  // The default serves only the check below: undefined becomes 0 and disables Continue, while 0.5
  // enables it. The input gets the original value, so it can tell an empty amount from 0.
  const { amount = 0 } = state.gamePayment;
  return (
    <View style={styles.step}>
      <DepositAmount
        amount={state.gamePayment.amount}
        onChange={(payload) => dispatch({ type: 'GAME_SET_TRANSACTION_DETAILS', payload })}
        currencyCode={getDestinationAccount(state).currency}
        options={DepositAmountOptions.game.predefinedAmountOptions}
      />
      <ContinueButton disabled={amount <= 0} onPress={() => dispatch({ type: 'GAME_CONFIRM_DEPOSIT' })} />
      {!isOneStep && <BackButton onPress={() => dispatch({ type: 'GO_BACK' })} />}
    </View>
  );
}

/**
 * Back changes only this payment's step and keeps the amount for editing, whereas cancel resets
 * the whole deposit state.
 */
function ConfirmDeposit({ state, dispatch }: Props) {
  const { track } = useAnalytics();
  const { createGameDeposit } = useGame();
  const { account_id: id, currency } = getDestinationAccount(state);
  // A response without an ID throws inside the callback, so it can't pass for a successful
  // deposit.
  const payment = usePayment(async (amount: number) =>
    requirePaymentId(await createGameDeposit(String(id), amount, currency)),
  );
  const confirm = async () => {
    // The assertion relies on the first page, where Continue stays disabled without a positive
    // amount.
    const { kind } = await payment.pay(state.gamePayment.amount!);
    // For other outcomes the step stays the same, and the page shows them through `payment.state`.
    if (kind !== 'done') return;
    dispatch({ type: 'GAME_OMPLETE_DEPOSIT' });
    void track(events.DEPOSIT_GAME_CONFIRM);
  };
  return (
    <ConfirmPage
      state={payment.state}
      onConfirm={() => void confirm()}
      onBack={() => dispatch({ type: 'BACK_TO_INIT' })}
      onCancel={() => dispatch({ type: 'RESET' })}
    >
      <DepositSummary state={state} />
    </ConfirmPage>
  );
}

function CompleteDeposit({ state, dispatch }: Props) {
  // The amount is still in the state, as completing changes only the step. `gtm` needs it to
  // report a completed deposit instead of shown instructions.
  const { gtm, getRepeatButton } = useCompletePageProps({ state, dispatch });
  return (
    <CompletePage
      printId={PrintID.gameDeposit}
      events={[events.DEPOSIT_GAME_COMPLETED]}
      gtm={gtm(GTM.METHOD_GAME, state.gamePayment.amount)}
      repeatButton={getRepeatButton(events.DEPOSIT_GAME_AGAIN)}
    >
      <DepositSummary state={state} done />
    </CompletePage>
  );
}

/**
 * Used before and after the payment, so both pages show the same details; `done` selects the
 * heading and is passed on to Summary.
 */
function DepositSummary({ state, done = false }: Pick<Props, 'state'> & { done?: boolean }) {
  const { lang } = useLocale();
  const { name, display_account_id: number, currency } = getDestinationAccount(state);
  return (
    <Summary
      heading={lang(message(done ? 'deposit.summary.deposit.confirmed' : 'deposit.summary.confirm.deposit'))}
      amount={state.gamePayment.amount ?? 0}
      currency={currency}
      done={done}
      rows={[
        {
          label: lang(commonMessages.depositTo),
          value: <DestinationAccountName name={name} />,
          note: number,
        },
        { label: lang(commonMessages.paymentMethodLowerCase), value: lang(commonMessages.paymentMethods.method.game) },
        { label: lang(commonMessages.processingTime), value: lang(message('deposit.summary.instant')) },
      ]}
    />
  );
}

const styles = StyleSheet.create({
  step: { gap: 2 * GridBasis, padding: 2 * GridBasis },
});
