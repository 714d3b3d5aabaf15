/*
 * Keeps the amount field on screen while the part below it changes with the current step.
 * "Continue" moves from the amount to the card form, and a card accepted there leads to the
 * confirmation, which appears as a dialog on top if this component is still rendered in that step.
 * The amount, the card token and the step live in the shared deposit state and change only through
 * `dispatch`.
 */
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import { GridBasis } from '~/design-system/funding';
import { useAnalytics } from '../../core/analytics/AnalyticsProvider';
import { events } from '../../core/analytics/events';
import { useErrorHandling } from '../../core/errors/useErrorHandling';
import { commonMessages } from '../../core/locales/commonMessages';
import { InstantMessage } from '../../core/notifications/InstantMessage';
import { InstantMessageType } from '../../core/notifications/instantMessages';
import { useDivisionConfig } from '../../core/user/DivisionConfigProvider';
import { BackButton } from '../../ui-kit/BackButton';
import { CardAmountField, isCardAmountValid } from '../card-payment/CardAmountField';
import { CreditCardStep } from '../state/creditCardPayment';
import { ContinueButton } from '../steps/ContinueButton';
import { type DepositStepProps, getDestinationAccount } from '../steps/DepositStepProps';
import { BraintreeDropin } from './BraintreeDropin';
import { ConfirmBraintreeDepositModal } from './ConfirmDeposit';

/** Amount field for a Braintree deposit, with Braintree's card form below it. */
export function BraintreeDeposit({ state, dispatch, depositLimit }: DepositStepProps) {
  const { lang } = useLocale();
  const { track } = useAnalytics();
  const { displayErrorMessage } = useErrorHandling();
  // A missing config counts as the layout with several steps, so the back button is shown.
  const isOneStep = useDivisionConfig()?.oneStepDepositFlow;
  const account = getDestinationAccount(state);
  const { selectedPaymentMethod } = state.depositDetails;
  // The nonce also serves as the key of the dialog: a new card token mounts a new dialog, which
  // doesn't inherit the payment state of the previous attempt.
  const { amount, remainingContribution, currentStep, nonce } = state.creditCardPayment;
  // With a remaining contribution of 40, an amount of 40 is valid and 50 is not. A remaining
  // contribution of 0 rejects each amount, while undefined or null means that there is no limit to
  // check.
  const isValid = isCardAmountValid(amount, remainingContribution);

  // Sent on mount only. Changing between the amount and the card form keeps this component
  // mounted, so it causes no second event.
  const reportView = useEffectEvent(() => void track(events.DEPOSIT_BRAINTREE));
  useEffect(() => reportView(), []);

  return (
    <View style={styles.step}>
      {currentStep === CreditCardStep.CONFIRM && (
        <ConfirmBraintreeDepositModal key={nonce} state={state} dispatch={dispatch} />
      )}
      <CardAmountField
        state={state}
        depositLimit={depositLimit}
        method="braintree"
        amount={amount}
        remainingContribution={remainingContribution}
        onChange={(payload) => dispatch({ type: 'CC_SET_AMOUNT', payload })}
      />
      {currentStep === CreditCardStep.CARD_DETAILS ? (
        <BraintreeDropin
          state={state}
          isAmountNotValid={!isValid}
          onSubmit={(payload) => dispatch({ type: 'CC_SHOW_CONFIRM_DEPOSIT', payload })}
          onVerificationFailed={() => dispatch({ type: 'CC_SHOW_VERIFY_CARD' })}
          on3DsFailedOrCancel={() => {
            // Dispatches the same action as the back button, then explains why the user has left
            // the form.
            dispatch({ type: 'GO_BACK' });
            displayErrorMessage(lang(commonMessages.creditCard.threeDsFailedOrCancelled));
          }}
        />
      ) : (
        <>
          <InstantMessage type={InstantMessageType.DEPOSIT} account={account} paymentMethod={selectedPaymentMethod} />
          <ContinueButton
            disabled={!isValid || currentStep === CreditCardStep.CONFIRM}
            onPress={() => dispatch({ type: 'CC_SHOW_CARD_DETAILS' })}
          />
        </>
      )}
      {!isOneStep && <BackButton onPress={() => dispatch({ type: 'GO_BACK' })} />}
    </View>
  );
}

const styles = StyleSheet.create({ step: { gap: 2 * GridBasis, padding: 2 * GridBasis } });
