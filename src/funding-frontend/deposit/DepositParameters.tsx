/*
 * Lets the user pick an account, a payment method and, where needed, a bank account, and then
 * continue to the payment. Selections go through the shared deposit parameters into the deposit
 * state, and the continue button is enabled from that state. Several checks can replace the whole
 * page: a user who can't deposit, a failed load, accounts that are still loading, or an account
 * that the app can't use. In Halvix mode, further checks can also reject the selected method, and
 * card payments may be handed to the host app.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import {
  GridBasis,
  InlineNotification,
  InlineNotificationStatus,
  InlineNotificationType,
} from '~/design-system/funding';
import { BannerActionType, LoadFailed, useBannerDispatch } from '~/page-kit';
import {
  checkIsAvailableBankAccount,
  checkIsDepositMethodBankTransferType,
} from '../bank-accounts/records/bankAccountRules';
import { TransferMethod } from '../core/accounts/TransferMethod';
import { useAnalytics } from '../core/analytics/AnalyticsProvider';
import { commonMessages } from '../core/locales/commonMessages';
import { InlineNotificationActionComponent } from '../core/notifications/InlineNotificationActionComponent';
import { InstantMessage } from '../core/notifications/InstantMessage';
import { InstantMessageType } from '../core/notifications/instantMessages';
import { LoadingPage } from '../core/pages/LoadingPage';
import { useSettings } from '../core/settings/SettingsProvider';
import { useScrollToTopOnMount } from '../core/ui/MainLayoutScrollContext';
import { useDivisionConfig } from '../core/user/DivisionConfigProvider';
import { type FundingUser } from '../core/user/FundingUser';
import { useCurrentUser } from '../core/user/UserProvider';
import { getAccountUnavailableReason } from '../payment-methods/accounts/accountChecks';
import { AccountUnavailableMessage } from '../payment-methods/accounts/AccountUnavailableMessage';
import { useCryptoRolloutFlags } from '../payment-methods/accounts/useCryptoRolloutFlags';
import { depositAccountOptions } from '../payment-methods/bank-choice/bankAccountOptions';
import { PaymentOptions } from '../payment-methods/bank-choice/PaymentOptions';
import { useAddBankAccount } from '../payment-methods/bank-choice/useAddBankAccount';
import { useDepositConfig, useOpenExternalLink } from '../payment-methods/DepositConfig';
import { type DepositState } from '../payment-methods/state/depositState';
import { ContinueButton } from '../payment-methods/steps/ContinueButton';
import { message } from '../translations';
import { CannotProceedTab } from './CannotProceedTab';
import { DepositAccountSelector } from './DepositAccountSelector';
import { type DepositContentProps } from './DepositContentProps';
import { DepositPaymentMethodSelector } from './DepositPaymentMethodSelector';
import { HalvixInvestBanner } from './HalvixInvestBanner';
import { useDepositParameters } from './useDepositParameters';

/**
 * Exported so that tests can find the page and its button without repeating the strings.
 */
export const testIds = { mainPage: 'mainDepositPage', continueButton: 'continueButton' };

/** First step of a deposit, for selecting the account and the payment method. */
export function DepositParameters(props: DepositContentProps) {
  useScrollToTopOnMount();
  const { state, dispatch, depositLimit } = props;
  const { lang } = useLocale();
  const { track } = useAnalytics();
  const dispatchBanner = useBannerDispatch();
  const user = useCurrentUser();
  const { isHalvixMode, showDepositLimit } = useDepositConfig();
  const parameters = useDepositParameters(props);
  const addBankAccount = useAddBankAccount(dispatch);
  const accountUnavailableReason = useAccountUnavailableReason(props);
  const unavailableMethod = useMethodUnavailableReason(props);
  // Set by InstantMessage through isNextStepDisabled, so a message about the chosen account and
  // method can hold back the continue button.
  const [isBlocked, setIsBlocked] = useState(false);

  const { selectedAccount, selectedPaymentMethod, selectedBankAccount, tradingAccounts, showPlaidSpinner } =
    state.depositDetails;
  const method = selectedPaymentMethod?.method;
  const { hasAllowance } = parameters;
  // Without showDepositLimit this is true even before the limit has loaded, and the selector then
  // shows a skeleton. The continue button still requires both the limit and the allowance, so
  // showing the methods early doesn't let the user go on early.
  const canChooseMethod = !showDepositLimit || (!!depositLimit && hasAllowance);

  // The order matters: a user who can't deposit sees that first, and a failed load must come
  // before the loading page, which would otherwise stay up with no way to retry. All hooks are
  // called above, since React needs them to run on each render.
  if (user?.can_deposit === false) return <CannotProceedTab />;
  if (parameters.hasFailed) return <LoadFailed onRetry={parameters.retry} />;
  if (isHalvixMode && !tradingAccounts) return <LoadingPage />;
  if (accountUnavailableReason) return <AccountUnavailableMessage reason={accountUnavailableReason} />;

  // Continues in one of three ways: the host's card page, adding a bank account, or the payment
  // step. Old banners are cleared first in each case.
  const continueDeposit = () => {
    dispatchBanner({ type: BannerActionType.CLEAR_BANNERS });
    // In Halvix mode a Braintree payment leaves this flow, and the deposit state isn't moved on.
    // If the account, the user or the callback is missing, nothing happens; it doesn't fall
    // through to the payment step.
    if (isHalvixMode && method === TransferMethod.Braintree) {
      if (selectedAccount && user) props.onRedirectToCardPayment?.(selectedAccount, user as FundingUser);
    } else if (checkIsDepositMethodBankTransferType(method) && !selectedBankAccount?.account_id) addBankAccount();
    else dispatch({ type: 'GO_TO_PAYMENT', payload: parameters.achAdvance });
  };
  // Outside Halvix mode the continue button is shown, though disabled, even when no method can be
  // chosen yet; in Halvix mode it is hidden until then. In that mode the account is also fixed if
  // the deposit was opened for a particular one.
  return (
    <View testID={testIds.mainPage} style={styles.page}>
      <DepositAccountSelector {...props} parameters={parameters} disabled={isHalvixMode && !!props.initialAccountId} />
      {canChooseMethod && selectedAccount && (
        <>
          <DepositPaymentMethodSelector
            state={state}
            instantAchEnabled={parameters.isInstantAchEnabled}
            title={lang(commonMessages.paymentMethods.selectPaymentMethod)}
            showSpinner={!depositLimit}
            onSelect={(chosen) => {
              parameters.selectMethod(chosen);
              // The selector also calls this handler when it preselects a method, so the event is
              // tracked for that choice as well as for the user's own.
              if (chosen) void track(chosen.event);
            }}
          />
          <PaymentOptions {...parameters.bankAccountProps} />
        </>
      )}
      {unavailableMethod?.notification}
      <InstantMessage
        type={InstantMessageType.DEPOSIT}
        account={selectedAccount}
        paymentMethod={selectedPaymentMethod}
        margin={[2, 0, 0, 0]}
        isNextStepDisabled={setIsBlocked}
      />
      {isHalvixMode && <HalvixInvestBanner />}
      {(!isHalvixMode || canChooseMethod) && (
        <View style={styles.continue}>
          <ContinueButton
            testID={testIds.continueButton}
            disabled={
              isBlocked ||
              !!unavailableMethod ||
              showPlaidSpinner ||
              !selectedAccount ||
              !method ||
              !hasAllowance ||
              !depositLimit ||
              isWaitingForBankAccount(state)
            }
            onPress={continueDeposit}
          />
        </View>
      )}
    </View>
  );
}

/** Whether the bank accounts are still loading, or one of them is about to be preselected. */
function isWaitingForBankAccount({ depositDetails }: DepositState) {
  // Keeps the continue button disabled during this time. Otherwise an early press would find no
  // selected bank account and start adding a new one, although a usable account was about to be
  // filled in.
  const { selectedPaymentMethod, selectedAccount, selectedBankAccount } = depositDetails;
  const method = selectedPaymentMethod?.method;
  const isAch = method === TransferMethod.PayflowACH;
  // Methods other than ACH, wire and check need no bank account here, so there is nothing to wait
  // for.
  if (!isAch && method !== TransferMethod.Wire && method !== TransferMethod.Check) return false;
  // ACH has its own list of bank accounts. Which list is used must match the purpose passed to
  // depositAccountOptions below.
  const accounts = isAch ? depositDetails.achBankAccounts : depositDetails.bankAccounts;
  // A missing list means that it is still loading. An empty list counts as loaded and goes on to
  // the check below.
  if (!accounts) return true;
  const options = depositAccountOptions(accounts, selectedAccount?.currency ?? '', isAch ? 'deposit-ach' : 'deposit');
  // For example, with one available account and none selected the result is true until the
  // preselection happens. With no available account it is false, so the user can continue and add
  // one.
  return !selectedBankAccount && checkIsAvailableBankAccount(options);
}

/** Returns the reason why the app can't deposit to the initial account. */
function useAccountUnavailableReason({ state, initialAccountId }: DepositContentProps) {
  const { isHalvixMode } = useDepositConfig();
  const flags = useCryptoRolloutFlags();
  const { selectedAccount, tradingAccounts } = state.depositDetails;
  // Until the accounts are loaded there is nothing to judge, so no reason is given; the page shows
  // its loading state during that time.
  if (!isHalvixMode || !tradingAccounts) return undefined;
  const opened = { accounts: tradingAccounts, selected: selectedAccount, initialId: initialAccountId };
  // Fallback text that depends on whether any account could be selected: a locked account if so,
  // no account if not.
  const general = message(selectedAccount ? 'deposit.accountLocked' : 'deposit.noAccount');
  return getAccountUnavailableReason(opened, 'deposit', flags, general);
}

/** If the selected payment method can't be used in this app, returns a notification that tells the user what to do. */
function useMethodUnavailableReason({ state }: DepositContentProps) {
  const { lang } = useLocale();
  const { isHalvixMode } = useDepositConfig();
  const { paypal, creditCard } = useDivisionConfig()?.paymentMethods ?? {};
  const { depositURL } = useSettings();
  const open = useOpenExternalLink();
  // Both checks concern the app only. Returning here, after the hooks, keeps the hook order the
  // same in both modes.
  if (!isHalvixMode) return undefined;
  const method = state.depositDetails.selectedPaymentMethod?.method;

  // PayPal is rejected only if the division's configuration says false. If the setting is missing,
  // PayPal stays available. The notification links to the deposit page, so the user can continue
  // there.
  if (method === TransferMethod.PayPal && paypal?.isHalvixModeEnabled === false)
    return {
      notification: (
        <InlineNotification
          shouldAnnounce
          status={InlineNotificationStatus.Informational}
          type={InlineNotificationType.Multiline}
          title={lang(message('deposit.paypalTemporarilyUnavailable'))}
          body={lang(message('deposit.paypalTemporarilyUnavailableMessage'))}
          links={[
            <InlineNotificationActionComponent
              key="paypal-mobile-temporary-unavailable"
              title={lang(commonMessages.continuePayment)}
              onPress={() => open(depositURL)}
            />,
          ]}
        />
      ),
    };
  // The configuration sets the version that the app must support, and a missing value counts as 0
  // on both sides. If 2 is required and the state has 1, the user is asked to update; with 2 or
  // more, or with no requirement, Spreedly can be used.
  const wantedVersion = creditCard?.spreedlyHalvixVersion ?? 0;
  if (method !== TransferMethod.Spreedly || (state.spreedlyPayment.spreedlyHalvixVersion ?? 0) >= wantedVersion)
    return undefined;
  // Any returned object disables the continue button, whatever its notification contains.
  return {
    notification: (
      <InlineNotification
        shouldAnnounce
        status={InlineNotificationStatus.Warning}
        type={InlineNotificationType.Multiline}
        title={lang(message('deposit.updateAppTitle'))}
        body={lang(message('deposit.updateApp'))}
      />
    ),
  };
}

const styles = StyleSheet.create({
  page: { minHeight: '100%', padding: 2 * GridBasis },
  continue: { marginTop: 4 * GridBasis },
});
