import { useEffect, useEffectEvent, useState } from 'react';
import { Spinner, SpinnerSize } from '~/design-system/funding';
import { LoadFailed } from '~/page-kit';
import { CardFrame, type ProcessedCard } from '~/platform/cardProcessor';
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

/** The amount and the card. A new card is typed into the processor's frame, which gives a token for it. */
export function SpreedlyInitStep({ state, depositLimit }: DepositStepProps) {
  const { move } = useDepositStepNavigation();
  const { track } = useAnalytics();
  const client = useSpreedly();
  const { amount, spreedlySelectedCard, cardDetails } = state.spreedlyPayment;
  const { profiles, failed, retry } = useLoadedCardProfiles(state.spreedlyPayment.cardProfiles);
  const [isTyping, setIsTyping] = useState(false);

  const goOn = (details = cardDetails) => {
    const payment = { ...state.spreedlyPayment, cardDetails: details };
    if (!spreedlySelectedCard && !details?.token) setIsTyping(true);
    else if (isCardVerified(payment, profiles)) move(getConfirmDepositAction(payment));
    else move({ type: 'SPREEDLY_SHOW_VERIFY_CARD' });
  };
  const take = ({ token, brand: cardType, firstSix, lastFour }: ProcessedCard, isAmountValid: boolean) => {
    void track(events.SPREEDLY_CARD_TOKENIZED);
    const details = { token, cardType, firstSix, lastFour };
    move({ type: 'SPREEDLY_SET_CARD_DETAILS', payload: details });
    setIsTyping(false);
    if (isAmountValid && profiles !== undefined) goOn(details);
  };
  const next = (isAmountValid: boolean) => {
    if (failed) return <LoadFailed onRetry={retry} />;
    if (isTyping) return <NewCardForm onCard={(card) => take(card, isAmountValid)} />;
    return profiles === undefined ? <Spinner size={SpinnerSize.Large} /> : undefined;
  };
  return (
    <CardDepositForm
      state={state}
      depositLimit={depositLimit}
      method="spreedly"
      client={client}
      offered={filterCards}
      amount={amount}
      card={spreedlySelectedCard}
      onAmount={(payload) => move({ type: 'SPREEDLY_SET_AMOUNT', payload })}
      onCard={(card) => {
        if (card) void track(events.SPREEDLY_CARD_SELECTED);
        setIsTyping(false);
        move({ type: 'SPREEDLY_SET_SPREEDLY_CARD', payload: card });
      }}
      renderNext={next}
      onContinue={() => goOn()}
    />
  );
}

/** The cards that the user has shown, null where that isn't asked for. Whoever drops the list has it read again. */
function useLoadedCardProfiles(held: CardProfile[] | null) {
  const { move } = useDepositStepNavigation();
  const { getCardProfiles } = useCardProfiles();
  const isNeeded = !!useDivisionConfig()?.paymentMethods?.creditCard?.isCardProfilesEnabled;
  const { data, failed, retry } = useLoadCardData(
    async () => (isNeeded ? (held ?? getCardProfiles()) : null),
    [held === null],
  );
  const keep = useEffectEvent((cardProfiles: CardProfile[]) => {
    if (!held) move({ type: 'SPREEDLY_SET_CARD_PROFILES', payload: { cardProfiles } });
  });
  useEffect(() => {
    if (data) keep(data);
  }, [data]);
  return { profiles: data, failed, retry };
}

function NewCardForm({ onCard }: { onCard: (card: ProcessedCard) => void }) {
  const { getEnvironmentKey } = useSpreedly();
  const locale = useCardProcessorLocale();
  const holderRequired = useDivisionConfig()?.paymentMethods?.creditCard?.cardholderNameRequired;
  const [hasFrameFailed, setHasFrameFailed] = useState(false);
  const { data: key, failed, retry } = useLoadCardData(async () => (await getEnvironmentKey()) || undefined, []);
  const retryAll = () => {
    setHasFrameFailed(false);
    retry();
  };
  if (failed || hasFrameFailed) return <LoadFailed onRetry={retryAll} />;
  if (!key) return <Spinner size={SpinnerSize.Large} />;
  return (
    <CardFrame
      processor="spreedly"
      session={key}
      locale={locale}
      holderRequired={holderRequired}
      onResult={(result) => {
        if (result.kind === 'card') onCard(result);
        else if (result.kind === 'loadFailed') setHasFrameFailed(true);
      }}
    />
  );
}
