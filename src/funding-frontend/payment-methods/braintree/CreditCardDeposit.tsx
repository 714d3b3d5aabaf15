/*
 * Runs a card deposit from loading to completion by rendering one component for each step in the
 * deposit state. The first step fetches the client token, the remaining contribution and the card
 * profiles, and stores them for the later steps. Verification of a card, the amount with the card
 * form, the confirmation and the summary follow as the steps' dispatched actions change the state.
 * No step calls another directly.
 */
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { GridBasis } from '~/design-system/funding';
import { LoadFailed } from '~/page-kit';
import { CardProfileStatus } from '../../bank-accounts/card-profiles/cardProfile';
import { useCardProfiles } from '../../bank-accounts/card-profiles/useCardProfiles';
import { VerifyCard } from '../../bank-accounts/card-profiles/VerifyCard';
import { FeatureType } from '../../bank-accounts/records/featureTypes';
import { events } from '../../core/analytics/events';
import { GTM } from '../../core/analytics/GTM';
import { LoadingPage } from '../../core/pages/LoadingPage';
import { useChangeVisiblity } from '../../core/ui/ChangeVisibilityProvider';
import { useDivisionConfig } from '../../core/user/DivisionConfigProvider';
import { CompletePage } from '../../flow/CompletePage';
import { BackButton } from '../../ui-kit/BackButton';
import { PrintID } from '../../ui-kit/CompletePageButtons';
import { CardDepositSummary } from '../card-payment/CardDepositSummary';
import { useLoadCardData } from '../card-payment/useLoadCardData';
import { CreditCardStep } from '../state/creditCardPayment';
import { type DepositStepProps, getDestinationAccount } from '../steps/DepositStepProps';
import { useCompletePageProps } from '../steps/useCompletePageProps';
import { BraintreeDeposit } from './BraintreeDeposit';
import { ConfirmDeposit } from './ConfirmDeposit';
import { getPaidCard } from './getPaidCard';
import { useBraintree } from './useBraintree';

/**
 * The amount and card form steps share a component on purpose: React keeps it mounted between
 * them, so its local state survives and its view event isn't sent again. The functions declared
 * further down can be used here because function declarations are hoisted.
 */
const steps = {
  [CreditCardStep.INIT]: DebitCardInit,
  [CreditCardStep.VERIFY_CARD]: BraintreeVerifyCard,
  [CreditCardStep.DEPOSIT_AMOUNT]: BraintreeDeposit,
  [CreditCardStep.CARD_DETAILS]: BraintreeDeposit,
  [CreditCardStep.CONFIRM]: ConfirmDeposit,
  [CreditCardStep.COMPLETE]: CompleteDeposit,
};

/** Card deposit through Braintree. */
export function CreditCardDeposit(props: DepositStepProps) {
  const isOneStep = useDivisionConfig()?.oneStepDepositFlow;
  // Taken from the deposit state alone, so a step changes only when an action is dispatched.
  const step = props.state.creditCardPayment.currentStep;
  // In the one-step layout, the confirmation is a dialog on the same screen.
  const Step = isOneStep && step === CreditCardStep.CONFIRM ? BraintreeDeposit : steps[step];
  return <Step {...props} />;
}

/** Loads the data for the card form and the limits. */
function DebitCardInit({ state, dispatch }: DepositStepProps) {
  const { currency } = getDestinationAccount(state);
  const isCardProfilesEnabled = !!useDivisionConfig()?.paymentMethods?.creditCard?.isCardProfilesEnabled;
  const { getBraintreeClientToken, getBraintreeRemainingContribution } = useBraintree();
  const { getCardProfiles } = useCardProfiles();
  // A missing limit and a limit of 0 both count as no limit, and the remaining contribution is
  // then not requested.
  const hasMonthlyLimit = !!state.depositDetails.allPaymentMethods?.braintree?.[currency]?.monthly_limit;

  const { data, failed, retry } = useLoadCardData(async () => {
    // The requests run in parallel, and a rejection of one rejects the whole load. Requests that
    // aren't needed are replaced by plain values: undefined for the contribution and an empty list
    // for the profiles.
    const [token, remainingContribution, cardProfiles] = await Promise.all([
      getBraintreeClientToken(currency),
      hasMonthlyLimit ? getBraintreeRemainingContribution() : undefined,
      isCardProfilesEnabled ? getCardProfiles() : [],
    ]);
    // Compares with undefined because a remaining contribution of 0 is a valid answer, meaning
    // that the limit is used up. With a monthly limit of 500 and no contribution in the response,
    // the data is incomplete and the result is undefined. Missing profiles don't block the
    // deposit; they become an empty list.
    const isComplete = token && (remainingContribution !== undefined || !hasMonthlyLimit);
    return isComplete ? { token, remainingContribution, cardProfiles: cardProfiles ?? [] } : undefined;
  }, [currency]);
  // As an effect event, it reads the current `dispatch` and config without making them
  // dependencies. The effect below therefore runs again only for new data, not on each render.
  const continueDeposit = useEffectEvent(({ token, remainingContribution, cardProfiles }: NonNullable<typeof data>) => {
    const hasConfirmedCard = cardProfiles.some(({ status }) => status === CardProfileStatus.CONFIRMED);
    // The token and the contribution go into the state before the card profiles, so they are
    // already there when the last action is handled.
    dispatch({ type: 'CC_SET_BRAINTREE_TOKEN', payload: token });
    dispatch({ type: 'CC_SET_REMAINING_CONTRIBUTION', payload: remainingContribution });
    dispatch({ type: 'CC_SET_CARD_PROFILES', payload: { cardProfiles, hasConfirmedCard, isCardProfilesEnabled } });
  });
  useEffect(() => {
    if (data) continueDeposit(data);
  }, [data]);

  // The loading page also stays after the data has arrived, until the dispatched actions have
  // changed the step.
  if (!failed) return <LoadingPage />;
  return (
    <View style={styles.page}>
      <LoadFailed onRetry={retry} />
      <BackButton onPress={() => dispatch({ type: 'GO_BACK' })} />
    </View>
  );
}

/**
 * Reached at the start or from the card form, which reports a card without a confirmed profile.
 * The amount tells the two apart when the user goes back: with an amount of 50 they return to the
 * card form, and without one the general back action applies. New profiles are stored through the
 * same action that the first step uses.
 */
function BraintreeVerifyCard({ state: { creditCardPayment }, dispatch }: DepositStepProps) {
  const isCardProfilesEnabled = !!useDivisionConfig()?.paymentMethods?.creditCard?.isCardProfilesEnabled;
  const changeVisibility = useChangeVisiblity();
  return (
    <View style={styles.page}>
      <VerifyCard
        feature={FeatureType.Deposit}
        cardProfiles={creditCardPayment.cardProfiles ?? undefined}
        changeVisibility={changeVisibility}
        cancel={() => dispatch({ type: 'RESET' })}
        cardProfileCreated={(cardProfiles, hasConfirmedCard) =>
          dispatch({ type: 'CC_SET_CARD_PROFILES', payload: { cardProfiles, hasConfirmedCard, isCardProfilesEnabled } })
        }
        goBack={() => dispatch({ type: creditCardPayment.amount ? 'CC_SHOW_CARD_DETAILS' : 'GO_BACK' })}
      />
    </View>
  );
}

/**
 * Extends the shared analytics data with the card type, which is undefined if the state has no
 * card details. The data is built only when CompletePage calls the function.
 */
function CompleteDeposit({ state, dispatch }: DepositStepProps) {
  const { gtm, getRepeatButton, leaveProperties } = useCompletePageProps({ state, dispatch });
  const { amount, cardDetails } = state.creditCardPayment;
  return (
    <CompletePage
      printId={PrintID.braintree}
      events={[events.DEPOSIT_BRAINTREE_COMPLETED]}
      gtm={() => ({ ...gtm(GTM.METHOD_BRAINTREE, amount)(), card_type: cardDetails?.cardType })}
      repeatButton={getRepeatButton(events.CC_DEPOSIT_AGAIN)}
      leaveProperties={leaveProperties}
    >
      <CardDepositSummary state={state} amount={amount} card={getPaidCard(state)} done />
    </CompletePage>
  );
}

const styles = StyleSheet.create({ page: { gap: 2 * GridBasis, padding: 2 * GridBasis } });
