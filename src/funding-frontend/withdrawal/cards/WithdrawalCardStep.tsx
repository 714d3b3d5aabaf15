/*
 * Loads the cards and, where needed, the card profiles, and shows the amount page with a card
 * selector as its destination. Loaded profiles are copied into the withdrawal state, where the
 * verification step and later visits to this step can read them. The chosen card lives in that
 * state too and is matched against the loaded list on each render. An unverified card can be
 * selected, but it triggers a warning and is reported to the amount page.
 */
import { useEffect, useEffectEvent } from 'react';
import { BannerActionType, LoadFailed, useBannerDispatch, useLoadData } from '~/page-kit';
import { BANNER_ID } from '../../bank-accounts/card-profiles/cardProfile';
import { useCardProfiles } from '../../bank-accounts/card-profiles/useCardProfiles';
import { useShowPredefinedBanner } from '../../bank-accounts/card-profiles/useShowPredefinedBanner';
import { FeatureType } from '../../bank-accounts/records/featureTypes';
import { useAjax } from '../../core/api/useAjax';
import { useErrorHandling } from '../../core/errors/useErrorHandling';
import { useDivisionConfig } from '../../core/user/DivisionConfigProvider';
import { type WithdrawalCard } from '../methods/WithdrawalDraft';
import { withdrawalMethod } from '../methods/withdrawalMethods';
import { checkCardVerified } from '../../payment-methods/card-payment/cardRules';
import { getWithdrawalDraft, type WithdrawalStepProps } from '../state/withdrawalState';
import { WithdrawalAmountPage } from '../steps/WithdrawalAmountPage';
import { CardSelector } from './CardSelector';

/** Step for entering the amount and selecting the destination card. The card may have to be verified first. */
export function WithdrawalCardStep(props: WithdrawalStepProps) {
  const { state, dispatch } = props;
  const { card: chosen, hasScanBanner, ...draft } = getWithdrawalDraft(state);
  const { warnsOnReturn } = withdrawalMethod(draft.method.method).cards!;
  const needsProfiles = !!useDivisionConfig()?.paymentMethods?.creditCard?.isCardProfilesEnabled;
  const { data, failed, retry } = useWithdrawalCards(state, needsProfiles);

  // Finds the stored card again by account ID, since a new load creates new objects and
  // `CardSelector` compares by reference. Until the cards are loaded, or if the stored card isn't
  // among them, no destination counts as chosen.
  const selected = chosen && data?.cards.find(({ account_id }) => account_id === chosen.account_id);
  // False for every card if the division doesn't use card profiles, even when the method loads
  // them regardless.
  const isUnverified = (card: WithdrawalCard) => needsProfiles && !checkCardVerified(card, data?.cardProfiles);
  const needsVerification = !!selected && isUnverified(selected);

  const showBanner = useShowPredefinedBanner();
  const dispatchBanner = useBannerDispatch();
  const warn = () => showBanner('verification_needed', { feature: FeatureType.Withdrawal });

  // As an effect event, this sees the current selection and banner flag without making them
  // dependencies. Otherwise the effect below would have to run again whenever the user picks
  // another card.
  const storeCardProfiles = useEffectEvent(({ cardProfiles }: NonNullable<typeof data>) => {
    dispatch({ type: 'SET_CHOICE', payload: { cardProfiles } });
    if (needsVerification && warnsOnReturn && !hasScanBanner) warn();
  });
  useEffect(() => {
    if (data) storeCardProfiles(data);
  }, [data]);

  const choose = (card: WithdrawalCard) => {
    if (isUnverified(card)) warn();
    else dispatchBanner({ type: BannerActionType.REMOVE_BANNER, payload: BANNER_ID });
    // Clears the flag because the scan banner belonged to the previous choice. If it stayed set,
    // the warning would be suppressed on the next return to this step.
    dispatch({ type: 'SET_CHOICE', payload: { card, hasScanBanner: false } });
  };
  return (
    <WithdrawalAmountPage
      {...props}
      isDestinationChosen={!!selected}
      needsVerification={needsVerification}
      renderDestination={(isBusy) =>
        failed ? (
          <LoadFailed onRetry={retry} />
        ) : (
          <CardSelector cards={data?.cards} selected={selected} onSelect={choose} cardChangeDisabled={isBusy} />
        )
      }
    />
  );
}

/** Loads the cards for the method, and the card profiles with their verification status. */
function useWithdrawalCards(state: WithdrawalStepProps['state'], needsProfiles: boolean) {
  const { account, method, cardProfiles: loadedProfiles } = getWithdrawalDraft(state);
  const { path, filterCards, loadsProfiles } = withdrawalMethod(method.method).cards!;
  const { get } = useAjax();
  const { getCardProfiles } = useCardProfiles();
  const { withErrorHandling } = useErrorHandling();

  // Stored profiles are reused only with "ifEnabledAndNotLoaded"; "ifEnabled" requests them again.
  // An empty list counts as loaded, whereas null doesn't.
  const areProfilesLoaded = loadsProfiles === 'ifEnabledAndNotLoaded' && !!loadedProfiles;
  const shouldFetchProfiles = loadsProfiles === 'always' || (needsProfiles && !areProfilesLoaded);
  return useLoadData(async () => {
    // Null means that no profiles were needed and passes the check below. If error handling
    // returns no responses, the empty array leaves both values undefined, so the load fails.
    const [cards, cardProfiles] = await withErrorHandling(
      Promise.all([
        get<{ accounts?: WithdrawalCard[] } | undefined>(path),
        shouldFetchProfiles ? getCardProfiles() : (needsProfiles && loadedProfiles) || null,
      ]),
    ).then((responses) => responses ?? []);
    // Both responses are required. `useLoadData` treats undefined as a failure.
    return cards?.accounts && cardProfiles !== undefined
      ? { cards: filterCards(cards.accounts, account.currency), cardProfiles }
      : undefined;
  }, []);
}
