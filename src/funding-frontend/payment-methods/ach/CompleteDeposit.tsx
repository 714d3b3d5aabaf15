/*
 * Shows the receipt of an ACH deposit and compares the remaining credit before and after it to
 * tell whether an instant credit was given. Both values must be in the state before this page
 * mounts, because the failure check runs in the mount effect and isn't repeated when they change.
 * The receipt mentions an instant credit only if one was requested and the remaining credit went
 * down.
 */
import { useEffect, useEffectEvent } from 'react';
import { useLocale } from '~/design-system';
import { BannerType } from '~/design-system/funding';
import { BannerActionType, useBannerDispatch } from '~/page-kit';
import { CardProfileBannerContent } from '../../bank-accounts/card-profiles/CardProfileBannerContent';
import { events } from '../../core/analytics/events';
import { GTM } from '../../core/analytics/GTM';
import { CompletePage } from '../../flow/CompletePage';
import { message } from '../../translations';
import { PrintID } from '../../ui-kit/CompletePageButtons';
import { type DepositStepProps } from '../steps/DepositStepProps';
import { useCompletePageProps } from '../steps/useCompletePageProps';
import { isAdvanceCredited } from './achAdvance';
import { DepositSummary } from './DepositSummary';

/**
 * Adding the banner, removing it and its content all use this ID, so they refer to the same
 * banner.
 */
export const ACH_ADVANCE_FAILED_ID = 'ACH_ADVANCE_FAILED_ID';

/** Last page of an ACH deposit. Informs users who requested an instant credit but didn't get it. */
export function CompleteDeposit({ state, dispatch }: DepositStepProps) {
  const { gtm, getRepeatButton, leaveProperties } = useCompletePageProps({ state, dispatch });
  const { amount, remainingCreditBeforeDeposit: before, remainingCreditAfterDeposit: after } = state.achPayment;
  const wasInstantRequested = !!state.depositDetails.achAdvance;

  const dispatchBanner = useBannerDispatch();
  const showFailure = useEffectEvent(() => {
    // A credit of 500 both before and after means that nothing was credited, so the banner
    // appears. With 500 and 300 it doesn't, because 200 was credited. It is also skipped if the
    // earlier credit is 0 or null, as there was nothing to give or the value is unknown.
    if (!wasInstantRequested || !before || before !== after) return;
    dispatchBanner({
      type: BannerActionType.ADD_BANNER,
      payload: {
        id: ACH_ADVANCE_FAILED_ID,
        type: BannerType.Alert,
        contentDeprecated: <AchAdvanceFailureBannerContent />,
      },
    });
  });
  const hideFailure = useEffectEvent(() =>
    dispatchBanner({ type: BannerActionType.REMOVE_BANNER, payload: ACH_ADVANCE_FAILED_ID }),
  );
  useEffect(() => {
    showFailure();
    return () => hideFailure();
  }, []);

  return (
    <CompletePage
      printId={PrintID.payflowACH}
      events={[events.DEPOSIT_ACH]}
      gtm={gtm(GTM.METHOD_ACH, amount)}
      repeatButton={getRepeatButton(events.DEPOSIT_BANK_COMPLETED)}
      leaveProperties={leaveProperties}
    >
      <DepositSummary state={state} isAchAdvance={wasInstantRequested && isAdvanceCredited(state.achPayment)} done />
    </CompletePage>
  );
}

function AchAdvanceFailureBannerContent() {
  const { lang } = useLocale();
  return (
    <CardProfileBannerContent bannerId={ACH_ADVANCE_FAILED_ID} messages={[lang(message('deposit.ach.instant.fail'))]} />
  );
}
