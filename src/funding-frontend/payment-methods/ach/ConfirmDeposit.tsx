/*
 * Asks for the final confirmation, sends the ACH deposit and passes the result on to the receipt.
 * `confirm` builds the request and gives it to `usePayment`, which is set up with `send` and an
 * error callback. If the bank login has expired, that callback turns the instant credit off for
 * the next attempt and shows a banner with a link to renew the login. On success, the credit
 * before and after the deposit is stored for the receipt to compare.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { useLocale } from '~/design-system';
import { BannerType, Text, TextSize, TextVariant, TextWeight } from '~/design-system/funding';
import { BannerActionType, useBannerDispatch } from '~/page-kit';
import { resolveWithin } from '~/platform/clock';
import { PlaidLinkLauncher } from '../../bank-accounts/bank-link/PlaidLinkLauncher';
import { contentTypeConfiguration } from '../../bank-accounts/card-profiles/bannerCatalogue';
import { useShowPredefinedBanner } from '../../bank-accounts/card-profiles/useShowPredefinedBanner';
import { FeatureType, TransferType } from '../../bank-accounts/records/featureTypes';
import { useAnalytics } from '../../core/analytics/AnalyticsProvider';
import { events } from '../../core/analytics/events';
import { commonMessages } from '../../core/locales/commonMessages';
import { ConfirmPage } from '../../flow/ConfirmPage';
import { usePayment } from '../../flow/usePayment';
import { useDepositConfig } from '../DepositConfig';
import { type DepositStepProps, getDestinationAccount } from '../steps/DepositStepProps';
import { DepositSummary } from './DepositSummary';
import { type AchDeposit, useAch } from './useAch';

/**
 * Limits how long a slow credit request can delay the deposit request that follows it.
 */
const CREDIT_TIMEOUT_MS = 3000;

/** Confirmation page where the user authorises the debit. */
export function ConfirmDeposit({ state, dispatch }: DepositStepProps) {
  const { track } = useAnalytics();
  const { createAchDeposit, getAchAdvanceRemainingCredit } = useAch();
  const { isHalvixMode } = useDepositConfig();
  const account = getDestinationAccount(state);
  const { achAdvance, selectedBankAccount } = state.depositDetails;
  const [isLoginExpired, setIsLoginExpired] = useState(false);
  // While the login is expired, the request and the summary leave out the instant credit, although
  // the state still asks for it. Renewing the login brings it back.
  const isAchAdvance = !!achAdvance && !isLoginExpired;

  const dispatchBanner = useBannerDispatch();
  const showBanner = useShowPredefinedBanner();
  const removeBanner = useEffectEvent(() =>
    dispatchBanner({
      type: BannerActionType.REMOVE_BANNER,
      payload: contentTypeConfiguration.plaid_token_refresh_required.bannerId,
    }),
  );
  // The effect only returns a cleanup, which removes the login banner when the user leaves the
  // page.
  useEffect(() => () => removeBanner(), []);

  // The credit must be read before the deposit is created, or there would be no earlier value to
  // compare with. For example, 500 read here and 300 in the response mean that 200 was credited
  // instantly. Without an instant credit, `credit` is false and both returned values are equal.
  // The comparison with `false` is strict, so a loaded credit of 0 stays 0.
  const send = async (deposit: AchDeposit) => {
    // Other deposits may have used up the credit since it was last loaded. If the remaining credit doesn't load in
    // time, the receipt omits the instant credit.
    const credit = deposit.achAdvance && (await resolveWithin(CREDIT_TIMEOUT_MS, getAchAdvanceRemainingCredit()));
    const { createdAt, achAdvanceCreditRemaining: creditAfter } = await createAchDeposit(deposit);
    // A deposit without an instant credit doesn't change the remaining credit.
    return { createdAt, creditAfter, creditBefore: credit === false ? creditAfter : (credit ?? null) };
  };
  const payment = usePayment(send, (error) => {
    if (achAdvance) void track(events.ACH_ADVANCE_ERROR);
    // Errors without these parameters leave `code` undefined and return false like other codes.
    // Only the expired login returns true, because it is handled here.
    const { error_code: code, item_id: itemId } = error.data?.message_params ?? {};
    if (code !== 'ITEM_LOGIN_REQUIRED') return false;
    void track(events.ACH_ADVANCE_PLAID_TOKEN_REFRESH_REQUIRED);
    setIsLoginExpired(true);
    showBanner('plaid_token_refresh_required', {
      feature: FeatureType.Deposit,
      // Shown as information instead of an error, because the user can deposit without renewing the login.
      type: BannerType.Information,
      footer: (
        <PlaidTokenRefresh
          accountId={account.display_account_id}
          itemId={String(itemId)}
          onTokenRefreshed={() => setIsLoginExpired(false)}
        />
      ),
    });
    return true;
  });

  const confirm = async () => {
    if (!selectedBankAccount) return;
    if (achAdvance) void track(events.ACH_ADVANCE_CONFIRM_DEPOSIT);
    // The amount is asserted to be set because the amount step disables its Continue button
    // without one. The currency is that of the bank account, not of the trading account.
    const outcome = await payment.pay({
      amount: state.achPayment.amount!,
      currency: selectedBankAccount.currency,
      tradingAccountId: account.account_id,
      bankAccountId: selectedBankAccount.account_id,
      achAdvance: isAchAdvance,
    });
    if (outcome.kind !== 'done') return;
    if (achAdvance) void track(events.ACH_ADVANCE_SUCCESS);
    const { createdAt, creditBefore, creditAfter: remainingCreditAfterDeposit } = outcome.response;
    // Replaces the credit loaded at the start of the flow with the one `send` returned. It is set
    // before the step changes, because the receipt checks it on mount.
    dispatch({ type: 'ACH_SET_REMAINING_CREDIT_BEFORE_DEPOSIT', payload: creditBefore });
    dispatch({ type: 'ACH_SHOW_COMPLETE_DEPOSIT', payload: { remainingCreditAfterDeposit, createdAt } });
  };
  return (
    <ConfirmPage
      state={payment.state}
      retryAfterRefusal
      onConfirm={() => void confirm()}
      onBack={isHalvixMode ? undefined : () => dispatch({ type: 'GO_BACK' })}
      onCancel={isHalvixMode ? undefined : () => dispatch({ type: 'RESET' })}
    >
      <DepositSummary state={state} isAchAdvance={isAchAdvance} />
    </ConfirmPage>
  );
}

type RefreshProps = { accountId: string; itemId: string; onTokenRefreshed: () => void };

/** Link that renews the user's bank login without leaving the page. */
function PlaidTokenRefresh({ accountId, itemId, onTokenRefreshed }: RefreshProps) {
  const { lang } = useLocale();
  return (
    <PlaidLinkLauncher
      smallSize
      accountId={accountId}
      transferType={TransferType.Deposit}
      itemId={itemId}
      onSuccessCallback={onTokenRefreshed}
    >
      <Text size={TextSize.size14} weight={TextWeight.Medium} variant={TextVariant.Info}>
        {lang(commonMessages.refreshTokenInstantly).toUpperCase()}
      </Text>
    </PlaidLinkLauncher>
  );
}
