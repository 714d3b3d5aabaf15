/*
 * Charges a card through Spreedly in one or two requests. `initPayment` sends the charge; an empty
 * response completes the deposit, while a bank challenge replaces the confirm page until the user
 * has answered it. `finishPayment` then asks for the final result. A refusal of the first request
 * may lead to the card verification step, and a refusal after a challenge leads back with an error
 * message.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import { GridBasis } from '~/design-system/funding';
import { ThreeDSecureChallenge } from '~/platform/cardProcessor';
import { useAnalytics } from '../../core/analytics/AnalyticsProvider';
import { events } from '../../core/analytics/events';
import { type FundingRequestError } from '../../core/api/AjaxHandler';
import { useErrorHandling } from '../../core/errors/useErrorHandling';
import { commonMessages } from '../../core/locales/commonMessages';
import { ConfirmPage } from '../../flow/ConfirmPage';
import { usePayment } from '../../flow/usePayment';
import { CardDepositSummary } from '../card-payment/CardDepositSummary';
import { isCardUnverifiedError } from '../card-payment/cardRules';
import { type DepositStepProps, getDestinationAccount } from '../steps/DepositStepProps';
import { getSpreedlyCard } from './spreedlyRules';
import { useDepositStepNavigation } from './useDepositStepNavigation';
import { type BankChallenge, useSpreedly } from './useSpreedly';

/** Charges the card. The user may have to complete an authentication challenge from their bank first. */
export function SpreedlyConfirmStep({ state }: DepositStepProps) {
  const { lang } = useLocale();
  const { track } = useAnalytics();
  const { sendAction, goBack, restart, hasAppBackButton } = useDepositStepNavigation();
  const { displayErrorMessage, displayRefusal } = useErrorHandling();
  const { depositInit, finishDeposit } = useSpreedly();
  const [challenge, setChallenge] = useState<BankChallenge>();

  const handleRefusal = (error: FundingRequestError) => {
    void track(events.SPREEDLY_ERROR);
    // Other errors return false, which keeps the default error message.
    if (!isCardUnverifiedError(error)) return false;
    // The back end still requires a verification, so the stored card profiles must be outdated.
    sendAction({ type: 'SPREEDLY_CLEAR_CARD_PROFILES' });
    // The stored profiles are cleared before this move, so that the verification step doesn't
    // start with the outdated ones.
    sendAction({ type: 'SPREEDLY_SHOW_VERIFY_CARD' });
    return true;
  };
  // `Boolean` treats a response that contains a challenge as still pending and an empty response
  // as finished, which matches the branch in `confirm`.
  const initPayment = usePayment(depositInit, handleRefusal, { isStillPending: Boolean });
  // Returning true hides the default error message. `handleChallengeDone` displays an error that depends on the result
  // of the challenge.
  const finishPayment = usePayment(finishDeposit, () => true);

  const { amount = 0 } = state.spreedlyPayment;
  const card = getSpreedlyCard(state.spreedlyPayment);
  const { account_id: accountId, currency } = getDestinationAccount(state);
  const complete = () => {
    void track(events.SPREEDLY_COMPLETED);
    sendAction({ type: 'SPREEDLY_SHOW_COMPLETE_DEPOSIT' });
  };
  const confirm = async () => {
    void track(events.SPREEDLY_CONFIRMED);
    const { brand, token, savedCardId } = card;
    const outcome = await initPayment.pay({ amount, currency, accountId, brand, token, savedCardId });
    // A refusal was already dealt with by `handleRefusal`, so nothing is left to do here.
    if (outcome.kind !== 'done') return;
    if (outcome.response) setChallenge(outcome.response);
    else complete();
  };
  const handleChallengeDone = async (answeredChallenge: BankChallenge, hasPassed: boolean) => {
    void track(events.SPREEDLY_3DS_EVENT);
    // Removes the challenge from the screen before the request, so that the confirm page can show
    // the progress of `finishPayment`.
    setChallenge(undefined);
    // The request is sent even if the challenge wasn't passed, because its outcome decides the
    // deposit, not the `hasPassed` flag. For example, `hasPassed` false with a "done" outcome
    // still completes.
    const outcome = await finishPayment.pay(answeredChallenge);
    if (outcome.kind === 'done') complete();
    // An outcome that is neither done nor refused stays on the confirm page, which shows its
    // state. Going back would hide it and invite a second charge.
    if (outcome.kind !== 'refused') return;
    // After a passed challenge, the reason lies in the refusal itself, so that is shown.
    // Otherwise, the failed or cancelled challenge is the better explanation.
    if (hasPassed) displayRefusal(outcome.error);
    else displayErrorMessage(lang(commonMessages.creditCard.threeDsFailedOrCancelled));
    // Returns to the form, because the card token can't be reused.
    goBack();
  };

  if (challenge)
    return (
      <View style={styles.challenge}>
        <ThreeDSecureChallenge
          address={challenge.address}
          onDone={(passed) => void handleChallengeDone(challenge, passed)}
        />
      </View>
    );
  // Once the second request has begun, its state takes precedence over that of the first.
  return (
    <ConfirmPage
      state={finishPayment.state === 'idle' ? initPayment.state : finishPayment.state}
      onConfirm={() => void confirm()}
      onBack={hasAppBackButton ? undefined : goBack}
      onCancel={restart}
    >
      <CardDepositSummary state={state} amount={amount} card={card} />
    </ConfirmPage>
  );
}

const styles = StyleSheet.create({ challenge: { padding: 2 * GridBasis } });
