/*
 * Collects the amount and card for a Spreedly deposit and decides which step follows. Continuing
 * with a new card that has no token yet opens the processor's frame, and the token from it is
 * stored and used to continue. Card profiles load alongside the form, since they decide whether
 * the next step is confirmation or verification. Failed loading, an open card form and pending
 * profiles each put their own content into the form through `renderRequiredAction`.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { Spinner, SpinnerSize } from '~/design-system/funding';
import { LoadFailed } from '~/page-kit';
import { CardDetailsFrame, type ProcessedCard } from '~/platform/cardProcessor';
import { type CardProfile } from '../../bank-accounts/card-profiles/cardProfile';
import { useCardProfiles } from '../../bank-accounts/card-profiles/useCardProfiles';
import { useAnalytics } from '../../core/analytics/AnalyticsProvider';
import { events } from '../../core/analytics/events';
import { useDivisionConfig } from '../../core/user/DivisionConfigProvider';
import { filterCards } from '../card-payment/cardRules';
import { useLoadCardData } from '../card-payment/useLoadCardData';
import { useCardProcessorLocale } from '../card-payment/useCardProcessorLocale';
import { type DepositStepProps } from '../steps/DepositStepProps';
import { CardDepositForm } from './CardDepositForm';
import { getConfirmDepositAction, isCardVerified } from './spreedlyRules';
import { useDepositStepNavigation } from './useDepositStepNavigation';
import { useSpreedly } from './useSpreedly';

/** Step for entering the amount and the card. New cards are entered in the processor's frame, which returns a token. */
export function SpreedlyInitStep({ state, depositLimit }: DepositStepProps) {
  const { sendAction } = useDepositStepNavigation();
  const { track } = useAnalytics();
  const client = useSpreedly();
  const { amount, spreedlySelectedCard, cardDetails } = state.spreedlyPayment;
  // `profiles` is undefined until loading has finished and null if no verification is needed, so
  // the two must not be treated alike.
  const { profiles, failed, retry } = useLoadedCardProfiles(state.spreedlyPayment.cardProfiles);
  const [isTyping, setIsTyping] = useState(false);

  // The argument lets `handleNewCard` pass details that it has just sent to the state. The
  // `cardDetails` and `state` of this render don't contain them yet, so relying on these would
  // open the card form again.
  const continueDeposit = (details = cardDetails) => {
    const payment = { ...state.spreedlyPayment, cardDetails: details };
    // A first press with a new card and no token just opens the frame. A later press with a stored
    // token skips it and goes on to the verification check.
    if (!spreedlySelectedCard && !details?.token) setIsTyping(true);
    else if (isCardVerified(payment, profiles)) sendAction(getConfirmDepositAction(payment));
    else sendAction({ type: 'SPREEDLY_SHOW_VERIFY_CARD' });
  };
  const handleNewCard = ({ token, brand: cardType, firstSix, lastFour }: ProcessedCard, isAmountValid: boolean) => {
    void track(events.SPREEDLY_CARD_TOKENIZED);
    const details = { token, cardType, firstSix, lastFour };
    sendAction({ type: 'SPREEDLY_SET_CARD_DETAILS', payload: details });
    setIsTyping(false);
    // Continues without another press if nothing else is missing. With an invalid amount or
    // profiles still loading, the token stays stored and the user continues later. Null profiles
    // pass this check.
    if (isAmountValid && profiles !== undefined) continueDeposit(details);
  };
  const renderRequiredAction = (isAmountValid: boolean) => {
    // A loading failure comes first, because the next step can't be chosen without the profiles,
    // even if the card form is open.
    if (failed) return <LoadFailed onRetry={retry} />;
    if (isTyping) return <NewCardForm onSubmit={(card) => handleNewCard(card, isAmountValid)} />;
    return profiles === undefined ? <Spinner size={SpinnerSize.Large} /> : undefined;
  };
  return (
    <CardDepositForm
      state={state}
      depositLimit={depositLimit}
      method="spreedly"
      client={client}
      filterCards={filterCards}
      amount={amount}
      card={spreedlySelectedCard}
      onAmountChange={(payload) => sendAction({ type: 'SPREEDLY_SET_AMOUNT', payload })}
      onCardSelect={(card) => {
        if (card) void track(events.SPREEDLY_CARD_SELECTED);
        // Any change of card closes the frame. For a new card, it opens again on continuing if no
        // token is stored.
        setIsTyping(false);
        sendAction({ type: 'SPREEDLY_SET_SPREEDLY_CARD', payload: card });
      }}
      renderRequiredAction={renderRequiredAction}
      onContinue={() => continueDeposit()}
    />
  );
}

/**
 * Returns the user's card profiles, or null if cards don't have to be verified. Reloads them when the stored profiles
 * are cleared.
 */
function useLoadedCardProfiles(storedProfiles: CardProfile[] | null) {
  const { sendAction } = useDepositStepNavigation();
  const { getCardProfiles } = useCardProfiles();
  const isNeeded = !!useDivisionConfig()?.paymentMethods?.creditCard?.isCardProfilesEnabled;
  // The dependency is whether profiles are stored, not the array itself, so clearing them triggers
  // a new load. `??` keeps a stored empty array, which is a valid result and needs no request.
  const { data, failed, retry } = useLoadCardData(
    async () => (isNeeded ? (storedProfiles ?? getCardProfiles()) : null),
    [storedProfiles === null],
  );
  // An effect event sees the latest `storedProfiles` without making the effect depend on it. The
  // check avoids sending profiles back to the state they came from.
  const storeProfiles = useEffectEvent((cardProfiles: CardProfile[]) => {
    if (!storedProfiles) sendAction({ type: 'SPREEDLY_SET_CARD_PROFILES', payload: { cardProfiles } });
  });
  useEffect(() => {
    // Null data, meaning that no verification is needed, isn't stored. An empty array is.
    if (data) storeProfiles(data);
  }, [data]);
  return { profiles: data, failed, retry };
}

function NewCardForm({ onSubmit }: { onSubmit: (card: ProcessedCard) => void }) {
  const { getEnvironmentKey } = useSpreedly();
  const locale = useCardProcessorLocale();
  const holderRequired = useDivisionConfig()?.paymentMethods?.creditCard?.cardholderNameRequired;
  const [hasFrameFailed, setHasFrameFailed] = useState(false);
  const { data: key, failed, retry } = useLoadCardData(async () => (await getEnvironmentKey()) || undefined, []);
  // Both kinds of failure share one retry. The frame's flag has to be reset as well, or the error
  // would stay on screen after the key has loaded again.
  const retryAll = () => {
    setHasFrameFailed(false);
    retry();
  };
  if (failed || hasFrameFailed) return <LoadFailed onRetry={retryAll} />;
  if (!key) return <Spinner size={SpinnerSize.Large} />;
  return (
    <CardDetailsFrame
      processor="spreedly"
      session={key}
      locale={locale}
      holderRequired={holderRequired}
      onResult={(result) => {
        // Results other than a card or a loading failure are ignored, since no payment takes place
        // in this frame.
        if (result.kind === 'card') onSubmit(result);
        else if (result.kind === 'loadFailed') setHasFrameFailed(true);
      }}
    />
  );
}
