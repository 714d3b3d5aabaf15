/*
 * Runs the confirm step of a Nuvei deposit in two phases. Confirming first opens an order, whose
 * response becomes the session. That session replaces the confirm page with the processor's frame,
 * and the frame's events then drive a second payment tracker, which leads to the complete step on
 * success. The order must come first, because the frame can't be rendered without its session. The
 * session is component state, so it is lost when this step unmounts.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import { GridBasis } from '~/design-system/funding';
import { CardDetailsFrame, type CardResult } from '~/platform/cardProcessor';
import { useAnalytics } from '../../core/analytics/AnalyticsProvider';
import { events } from '../../core/analytics/events';
import { useErrorHandling } from '../../core/errors/useErrorHandling';
import { commonMessages } from '../../core/locales/commonMessages';
import { useDivisionConfig } from '../../core/user/DivisionConfigProvider';
import { ConfirmPage } from '../../flow/ConfirmPage';
import { usePayment } from '../../flow/usePayment';
import { BackButton } from '../../ui-kit/BackButton';
import { CardDepositSummary } from '../card-payment/CardDepositSummary';
import { useCardProcessorLocale } from '../card-payment/useCardProcessorLocale';
import { type DepositStepProps, getDestinationAccount } from '../steps/DepositStepProps';
import { createCardDeclinedError } from '../steps/requirePaymentId';
import { getSavedNuveiCard } from './getSavedNuveiCard';
import { useDepositStepNavigation } from './useDepositStepNavigation';
import { useNuvei } from './useNuvei';

/** Creates the order, then shows the processor's frame, where the user enters the card details and pays. */
export function NuveiConfirmStep({ state }: DepositStepProps) {
  const { lang } = useLocale();
  const { track } = useAnalytics();
  const { sendAction, goBack, restart, hasAppBackButton } = useDepositStepNavigation();
  const { displayErrorMessage, displayMappedErrorMessage } = useErrorHandling();
  const locale = useCardProcessorLocale();
  const holderRequired = useDivisionConfig()?.paymentMethods?.creditCard?.cardholderNameRequired;
  // Returning false leaves the default error message in place, so this handler adds just the
  // analytics event.
  const trackInitError = () => {
    void track(events.NUVEI_INIT_ERROR);
    return false;
  };
  // A successful response here means that the order is open, not that money was paid. Hence
  // `isStillPending` returns true for every response, and the frame's own tracker reports the real
  // outcome.
  const order = usePayment(useNuvei().openOrder, trackInitError, { isStillPending: () => true });
  const frame = useNuveiFramePayment();
  const [session, setSession] = useState<string>();

  const { amount = 0 } = state.nuveiPayment;
  const card = getSavedNuveiCard(state.nuveiPayment);
  const { account_id: accountId, currency } = getDestinationAccount(state);
  const confirm = async () => {
    void track(events.NUVEI_CONFIRMED);
    // `savedCardId` is undefined if there is no saved card.
    const outcome = await order.pay({ amount, currency, accountId, savedCardId: card?.savedCardId });
    // Without this check, an order that failed would still set a session and open the frame.
    if (outcome.kind !== 'done') return;
    void track(events.NUVEI_DEPOSIT_INITIALIZED);
    setSession(outcome.response);
  };
  const handleResult = (result: CardResult) => {
    // A failed authentication or a frame that couldn't load ends this attempt: the user sees a
    // message and goes back.
    if (result.kind === 'secureFailed') {
      displayErrorMessage(lang(commonMessages.creditCard.threeDsFailedOrCancelled));
      goBack();
    } else if (result.kind === 'loadFailed') {
      void track(events.NUVEI_ERROR);
      displayMappedErrorMessage();
      // A `card` result needs no action here, because in this flow the frame takes the payment
      // itself instead of returning a token.
      goBack();
    } else if (result.kind !== 'card') {
      const outcome = frame.handleEvent(result.kind);
      // Just the event that starts the payment yields a promise, so this callback is attached once
      // per payment. For "paying" followed by "paid", the first event attaches it and the second
      // one makes it run, which tracks and completes the deposit a single time.
      void outcome?.then(({ kind }) => {
        void track(kind === 'done' ? events.NUVEI_COMPLETED : events.NUVEI_ERROR);
        if (kind === 'done') sendAction({ type: 'NUVEI_SHOW_COMPLETE_DEPOSIT' });
      });
    }
  };

  const summary = <CardDepositSummary state={state} amount={amount} card={card} />;
  // A refused or unknown outcome takes the frame off the screen even though the session is still
  // set, so that the confirm page can show that outcome. While the frame is idle, the page shows
  // the state of the order instead.
  if (!session || frame.state === 'refused' || frame.state === 'unknown')
    return (
      <ConfirmPage
        state={frame.state === 'idle' ? order.state : frame.state}
        onConfirm={() => void confirm()}
        onBack={hasAppBackButton ? undefined : goBack}
        onCancel={restart}
      >
        {summary}
      </ConfirmPage>
    );
  return (
    <View style={styles.page}>
      {summary}
      <CardDetailsFrame
        processor="nuvei"
        session={session}
        amount={amount}
        locale={locale}
        holderRequired={holderRequired}
        onResult={handleResult}
      />
      {!hasAppBackButton && <BackButton disabled={frame.state !== 'idle'} onPress={goBack} />}
    </View>
  );
}

/**
 * Tracks a payment in the processor's frame in the same way as a payment that this page sends itself. If the frame
 * doesn't respond after the "paying" event, the outcome is unknown.
 */
function useNuveiFramePayment() {
  // Holds the function that settles the pending promise. It is also the marker that a payment has
  // started, and it isn't cleared afterwards.
  const settlePayment = useRef<(hasPaid: boolean) => void>(undefined);
  const payment = usePayment(
    () =>
      new Promise<void>((resolve, reject) => {
        // A decline rejects with the card-declined error, so it takes the same path as a refusal
        // from a request.
        settlePayment.current = (hasPaid) => (hasPaid ? resolve() : reject(createCardDeclinedError()));
      }),
  );
  return {
    state: payment.state,
    /** If this event starts the payment, returns a promise for its outcome. Otherwise, returns undefined. */
    handleEvent: (event: 'paying' | 'paid' | 'declined') => {
      // If "paid" arrives without an earlier "paying", this line starts the payment and the next
      // one settles it at once. That order matters, because the settle function doesn't exist
      // until `pay` has run the callback above.
      const outcome = settlePayment.current ? undefined : payment.pay(undefined);
      if (event !== 'paying') settlePayment.current?.(event === 'paid');
      return outcome;
    },
  };
}

const styles = StyleSheet.create({ page: { gap: 3 * GridBasis, padding: 2 * GridBasis } });
