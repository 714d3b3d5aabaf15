import { ModalSize } from '~/design-system/funding';
import { useNavigate, useResponsive } from '~/page-kit';
import { useAnalytics } from '../../core/analytics/AnalyticsProvider';
import { events } from '../../core/analytics/events';
import { WithNotices } from '../../core/errors/WithNotices';
import { useDivisionConfig } from '../../core/user/DivisionConfigProvider';
import { ConfirmPage } from '../../flow/ConfirmPage';
import { usePayment } from '../../flow/usePayment';
import { FundingModal } from '../../ui-kit/FundingModal';
import { isUnverified } from '../card-payment/cardRules';
import { CardSummary } from '../card-payment/CardSummary';
import { type DepositStepProps, destinationOf } from '../steps/DepositStepProps';
import { paidCard } from './paidCard';
import { useBraintree } from './useBraintree';

type Props = Pick<DepositStepProps, 'state' | 'dispatch'>;

/** Sends the deposit. A card that has to be shown first leads to the page for that. */
function useCardDeposit({ state, dispatch }: Props) {
  const { track } = useAnalytics();
  const navigate = useNavigate();
  const { createBraintreeDeposit } = useBraintree();
  const isAdvanced = !!useDivisionConfig()?.paymentMethods?.creditCard?.advancedDataCollectorEnabled;
  const payment = usePayment(createBraintreeDeposit, (error) => {
    if (isUnverified(error)) navigate('/card-profiles');
    return isUnverified(error);
  });
  const confirm = async () => {
    const { amount = 0, nonce, deviceData } = state.creditCardPayment;
    const outcome = await payment.pay({ amount, nonce, deviceData, account: destinationOf(state), isAdvanced });
    if (outcome.kind !== 'done') return;
    dispatch({ type: 'CC_SHOW_COMPLETE_DEPOSIT' });
    void track(events.BRAINTREE_COMPLETED);
  };
  return { state: payment.state, onConfirm: () => void confirm() };
}

export function ConfirmDeposit(props: Props) {
  const { state, dispatch } = props;
  return (
    <ConfirmPage
      {...useCardDeposit(props)}
      onBack={() => dispatch({ type: 'GO_BACK' })}
      onCancel={() => dispatch({ type: 'RESET' })}
    >
      <CardSummary state={state} amount={state.creditCardPayment.amount} card={paidCard(state)} />
    </ConfirmPage>
  );
}

/** The same over the card's form, where choice and payment stand side by side. Only its buttons close it. */
export const ConfirmBraintreeDepositModal = (props: Props) => (
  <FundingModal visible requestCloseDisabled size={ModalSize.Medium} showCloseButton={false} onClose={() => undefined}>
    <WithNotices>
      <ConfirmInDialog {...props} />
    </WithNotices>
  </FundingModal>
);

function ConfirmInDialog(props: Props) {
  const { state, dispatch } = props;
  const { isSmallOrLess } = useResponsive();
  const deposit = useCardDeposit(props);
  // The form would let a payment of unknown outcome be sent again.
  const cancel = () => dispatch({ type: deposit.state === 'unknown' ? 'RESET' : 'GO_BACK' });
  return (
    <ConfirmPage {...deposit} isWide={!isSmallOrLess} onCancel={cancel}>
      <CardSummary state={state} amount={state.creditCardPayment.amount} card={paidCard(state)} isInDialog />
    </ConfirmPage>
  );
}
