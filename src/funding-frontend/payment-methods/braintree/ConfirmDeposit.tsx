/*
 * Asks the user to confirm a card deposit and sends the payment. A shared hook reads the amount,
 * nonce and device data from the deposit state, makes the payment and moves on to the completion
 * step if it succeeds. Two views use this hook: a full page and a dialog. They differ in their
 * layout and in what their buttons dispatch.
 */
import { ModalSize } from '~/design-system/funding';
import { useNavigate, useResponsive } from '~/page-kit';
import { useAnalytics } from '../../core/analytics/AnalyticsProvider';
import { events } from '../../core/analytics/events';
import { OverlayNotificationsProvider } from '../../core/errors/OverlayNotificationsProvider';
import { useDivisionConfig } from '../../core/user/DivisionConfigProvider';
import { ConfirmPage } from '../../flow/ConfirmPage';
import { usePayment } from '../../flow/usePayment';
import { FundingModal } from '../../ui-kit/FundingModal';
import { isCardUnverifiedError } from '../card-payment/cardRules';
import { CardDepositSummary } from '../card-payment/CardDepositSummary';
import { type DepositStepProps, getDestinationAccount } from '../steps/DepositStepProps';
import { getPaidCard } from './getPaidCard';
import { useBraintree } from './useBraintree';

type Props = Pick<DepositStepProps, 'state' | 'dispatch'>;

/**
 * Returns the state of the payment and a function that confirms it. If the card has to be verified first, the function
 * opens the card profiles page.
 */
function useConfirmBraintreeDeposit({ state, dispatch }: Props) {
  const { track } = useAnalytics();
  const navigate = useNavigate();
  const { createBraintreeDeposit } = useBraintree();
  const hasAdvancedDataCollector = !!useDivisionConfig()?.paymentMethods?.creditCard?.advancedDataCollectorEnabled;
  // The callback returns true only for the error of an unverified card, which it has dealt with by
  // opening the profiles page. For other errors it returns false and does nothing else.
  const payment = usePayment(createBraintreeDeposit, (error) => {
    if (isCardUnverifiedError(error)) navigate('/card-profiles');
    return isCardUnverifiedError(error);
  });
  const confirm = async () => {
    // The amount is optional in the state but required for the payment, so undefined becomes 0.
    const { amount = 0, nonce, deviceData } = state.creditCardPayment;
    const outcome = await payment.pay({
      amount,
      nonce,
      deviceData,
      account: getDestinationAccount(state),
      hasAdvancedDataCollector,
    });
    // Any outcome other than `done` leaves the deposit on this step, and the view shows the
    // situation through `payment.state`. The completion step and its event must not follow a
    // payment that isn't known to have succeeded.
    if (outcome.kind !== 'done') return;
    dispatch({ type: 'CC_SHOW_COMPLETE_DEPOSIT' });
    void track(events.BRAINTREE_COMPLETED);
  };
  // The names match the props of ConfirmPage, since both views spread this object into it.
  return { state: payment.state, onConfirm: () => void confirm() };
}

/**
 * As a page, it offers a way back to the previous step as well as a cancel button that resets the
 * deposit. The dialog has just the cancel button.
 */
export function ConfirmDeposit(props: Props) {
  const { state, dispatch } = props;
  return (
    <ConfirmPage
      {...useConfirmBraintreeDeposit(props)}
      onBack={() => dispatch({ type: 'GO_BACK' })}
      onCancel={() => dispatch({ type: 'RESET' })}
    >
      <CardDepositSummary state={state} amount={state.creditCardPayment.amount} card={getPaidCard(state)} />
    </ConfirmPage>
  );
}

/** Confirmation dialog for the one-step layout. Only its buttons can close it. */
export const ConfirmBraintreeDepositModal = (props: Props) => (
  <FundingModal visible requestCloseDisabled size={ModalSize.Medium} showCloseButton={false} onClose={() => undefined}>
    <OverlayNotificationsProvider>
      <ConfirmDepositDialogContent {...props} />
    </OverlayNotificationsProvider>
  </FundingModal>
);

/**
 * Separate from the modal so that its hooks run inside OverlayNotificationsProvider. Called in
 * ConfirmBraintreeDepositModal itself, they would run above the provider and couldn't read its
 * context.
 */
function ConfirmDepositDialogContent(props: Props) {
  const { state, dispatch } = props;
  const { isSmallOrLess } = useResponsive();
  const deposit = useConfirmBraintreeDeposit(props);
  // After an unknown outcome, returning to the form would let the user send the same payment again.
  const cancel = () => dispatch({ type: deposit.state === 'unknown' ? 'RESET' : 'GO_BACK' });
  return (
    <ConfirmPage {...deposit} isWide={!isSmallOrLess} onCancel={cancel}>
      <CardDepositSummary state={state} amount={state.creditCardPayment.amount} card={getPaidCard(state)} isInDialog />
    </ConfirmPage>
  );
}
