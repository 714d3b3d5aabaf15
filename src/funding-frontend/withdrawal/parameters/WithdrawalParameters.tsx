/*
 * Renders the first withdrawal step and decides what its Continue button does.
 * `useWithdrawalParameters` loads accounts and methods into the shared withdrawal state; this
 * component reads that state, narrows the methods to those offered, and sends the user's choices
 * back through `dispatch`. The account must be confirmed before the method and bank account
 * selectors appear. In Halvix mode the hook confirms it right after loading, otherwise the first
 * press of Continue does. Failures, unusable accounts and missing withdrawal rights replace the
 * whole step.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import { GridBasis, Text } from '~/design-system/funding';
import { FundingDivision, LoadFailed } from '~/page-kit';
import { checkIsWithdrawalMethodBankTransferType } from '../../bank-accounts/records/bankAccountRules';
import { type FundingTradingAccount } from '../../core/accounts/FundingTradingAccount';
import { TransferMethod } from '../../core/accounts/TransferMethod';
import { useAnalytics } from '../../core/analytics/AnalyticsProvider';
import { commonMessages } from '../../core/locales/commonMessages';
import { InstantMessage } from '../../core/notifications/InstantMessage';
import { InstantMessageType } from '../../core/notifications/instantMessages';
import { LoadingPage } from '../../core/pages/LoadingPage';
import { useScrollToTopOnMount } from '../../core/ui/MainLayoutScrollContext';
import { useDivisionConfig } from '../../core/user/DivisionConfigProvider';
import { useCurrentUser } from '../../core/user/UserProvider';
import { CannotProceedTab } from '../../deposit/CannotProceedTab';
import { getAccountUnavailableReason } from '../../payment-methods/accounts/accountChecks';
import { AccountUnavailableMessage } from '../../payment-methods/accounts/AccountUnavailableMessage';
import { AccountSelector } from '../../payment-methods/accounts/AccountSelector';
import { commonTextStyles } from '../../payment-methods/accounts/commonTextStyles';
import { NoAccountsMessage } from '../../payment-methods/accounts/NoAccountsMessage';
import { useCryptoRolloutFlags } from '../../payment-methods/accounts/useCryptoRolloutFlags';
import { isBankDBSFastParticipant } from '../../payment-methods/bank-choice/bankAccountOptions';
import { useAddBankAccount } from '../../payment-methods/bank-choice/useAddBankAccount';
import { hasBraintreeAndNuvei } from '../../payment-methods/methods/allowedMethods';
import { type TransferMethodConfig } from '../../payment-methods/methods/TransferMethodConfig';
import { useTransferMethodConfig } from '../../payment-methods/methods/useTransferMethodConfig';
import { ContinueButton } from '../../payment-methods/steps/ContinueButton';
import { message } from '../../translations';
import { FastGiroSwitchNotification } from '../notifications/switchNotifications';
import { WithdrawalActionRequiredDisclaimer } from '../notifications/WithdrawalActionRequiredDisclaimer';
import { WithdrawalDestinationDisclaimer } from '../notifications/WithdrawalDestinationDisclaimer';
import { WithdrawalInfo } from '../notifications/WithdrawalInfo';
import { checkIsContinueButtonEnabled, getOfferedWithdrawalMethods } from '../rules/parameterRules';
import { isExistingBankAccount } from '../state/withdrawalDetails';
import { type WithdrawalStepProps } from '../state/withdrawalState';
import { useWithdrawalConfig } from '../WithdrawalConfig';
import { useWithdrawalParameters } from './useWithdrawalParameters';
import { WithdrawalBankAccountSelector } from './WithdrawalBankAccountSelector';
import { WithdrawalPaymentMethodsSelector } from './WithdrawalPaymentMethodsSelector';

export const testIds = { continueButton: 'continueButton' };

type Props = WithdrawalStepProps & {
  /** Account preselected by the app. */
  initialAccountId?: string | null;
};

/**
 * The order is a preference: the first of these that is offered becomes the target of the link in
 * the FAST notice. If only the domestic and international transfers are offered, the link selects
 * the domestic one.
 */
const bankTransferMethods: readonly TransferMethod[] = [
  TransferMethod.Wire,
  TransferMethod.DomesticBankTransfer,
  TransferMethod.InternationalBankTransfer,
];
/**
 * Shared by the notice above the account selector and by the unavailable reason for an empty
 * account list.
 */
const noAccountMessage = message('zelmo.withdrawal.noAccount');
/**
 * The element type includes undefined so that `includes` accepts `method` before one is selected.
 */
const methodsWithVendorNotice: readonly (string | undefined)[] = [TransferMethod.Braintree, TransferMethod.Spreedly];

/** First step, for selecting the account, the method and the bank account. */
export function WithdrawalParameters(props: Props) {
  useScrollToTopOnMount();
  const { state, dispatch, initialAccountId } = props;
  const { lang } = useLocale();
  const { track } = useAnalytics();
  const user = useCurrentUser();
  const config = useDivisionConfig();
  const { isHalvixMode } = useWithdrawalConfig();
  // Returns account selection and load status. The loaded data itself arrives through `state`,
  // after the hook has dispatched it.
  const { selectAccount, haveAccountsFailed, haveMethodsFailed, retry } = useWithdrawalParameters(props);
  const addBankAccount = useAddBankAccount(dispatch);
  const unavailableReason = useAccountUnavailableReason(props);
  // Set by `InstantMessage` through its `isNextStepDisabled` callback. It disables Continue in
  // addition to the check of the details.
  const [isBlocked, setIsBlocked] = useState(false);

  const { withdrawalDetails: details } = state;
  const { tradingAccounts, allPaymentMethods, selectedAccount, selectedAccountConfirmed: isConfirmed } = details;
  const { selectedPaymentMethod, selectedBankAccount } = details;
  const method = selectedPaymentMethod?.method;
  const list = useTransferMethodConfig().getWithdrawalTransferMethodConfig();
  // The rules for account, division and configured methods apply here, so the selector and both
  // switch links work from the same list.
  const offeredMethods = getOfferedWithdrawalMethods(allPaymentMethods, list, selectedAccount, config);
  // Searches the offered methods only, so a switch link can't select a method that is missing from
  // the selector.
  const findOffered = (methodName: TransferMethod) => offeredMethods.find((entry) => entry.method === methodName);

  // The early returns have to stay below all hooks, since React needs the same hooks in the same
  // order on every render. Their own order matters too: the first one that applies hides the rest.
  if (haveAccountsFailed) return <LoadFailed onRetry={retry} />;
  // Comes before the loading check because it can apply with no account selected. The other way
  // round, the loading page would stay and hide the reason.
  if (unavailableReason) return <AccountUnavailableMessage reason={unavailableReason} />;
  if (isHalvixMode && !selectedAccount) return <LoadingPage />;
  // Applies only once the user is known. Until then the step renders and the account selector
  // shows its spinner.
  if (user && !user.can_withdraw) return user.is_9vr ? <WithdrawalActionRequiredDisclaimer /> : <CannotProceedTab />;

  // `preserveSelectedBankAccount` is true only for the switch from a bank transfer to FAST, where
  // the account already chosen is one that supports FAST. Deselecting passes null, which is
  // dispatched but not tracked.
  const selectMethod = (paymentConfig: TransferMethodConfig | null, preserveSelectedBankAccount = false) => {
    dispatch({ type: 'SET_SELECTED_PAYMENT', payload: { paymentConfig, preserveSelectedBankAccount } });
    if (paymentConfig) void track(paymentConfig.event);
  };
  const fast = findOffered(TransferMethod.DBSFast);
  const bankTransfer = bankTransferMethods.map(findOffered).find(Boolean);
  const isSingapore = user?.division_id === FundingDivision.KAP || user?.division_id === FundingDivision.KAPCFD;
  // Suggests FAST only in the two Singapore divisions, for a wire to an existing account that
  // isn't `unconfirmed` and whose bank takes part in FAST. The link also needs `fast`, so the
  // suggestion stays hidden if the method isn't offered.
  const canUseFast =
    isSingapore &&
    method === TransferMethod.Wire &&
    isExistingBankAccount(selectedBankAccount) &&
    selectedBankAccount.status !== 'unconfirmed' &&
    isBankDBSFastParticipant(selectedBankAccount, config);

  // Moves forward one stage per press. An unconfirmed account is confirmed first, which reveals
  // the method selector. After that, a choice of `newBankAccount` opens the adding of a bank
  // account, and anything else goes on to the payment. A method without a bank account, where
  // `selectedBankAccount` is empty, also goes straight to the payment.
  const handleContinue = () => {
    if (!isConfirmed) dispatch({ type: 'CONFIRM_SELECTED_ACCOUNT' });
    else if (selectedBankAccount && !isExistingBankAccount(selectedBankAccount)) addBankAccount();
    else dispatch({ type: 'GO_TO_PAYMENT' });
  };
  return (
    <View style={styles.page}>
      <NoAccountsMessage accounts={tradingAccounts} reason={noAccountMessage} />
      <AccountSelector
        accounts={tradingAccounts}
        selectedId={selectedAccount?.account_id}
        checksType="withdrawal"
        onSelect={(account) => selectAccount(account as FundingTradingAccount)}
        showSpinner={!user || !tradingAccounts}
        disabled={isHalvixMode && !!initialAccountId}
        titleComponent={
          <Text {...commonTextStyles.label} style={styles.title}>
            {lang(commonMessages.withdrawFrom)}
          </Text>
        }
      />
      {selectedAccount && isConfirmed && (
        <>
          {haveMethodsFailed ? (
            <LoadFailed onRetry={retry} />
          ) : (
            <WithdrawalPaymentMethodsSelector
              title={lang(commonMessages.withdrawTo)}
              paymentMethods={offeredMethods}
              selectedMethodName={method}
              onSelect={selectMethod}
              isLoading={!allPaymentMethods || !list.length}
              isBraintreeAndNuveiAvailable={hasBraintreeAndNuvei(allPaymentMethods)}
            />
          )}
          {checkIsWithdrawalMethodBankTransferType(method) && (
            <WithdrawalBankAccountSelector
              state={state}
              dispatch={dispatch}
              onWirePress={bankTransfer && (() => selectMethod(bankTransfer))}
            />
          )}
        </>
      )}
      {config?.withdrawalWarningDisplayed && methodsWithVendorNotice.includes(method) && <WithdrawalInfo />}
      {canUseFast && fast && <FastGiroSwitchNotification onPress={() => selectMethod(fast, true)} />}
      <InstantMessage
        type={InstantMessageType.WITHDRAW}
        account={selectedAccount}
        paymentMethod={selectedPaymentMethod}
        isNextStepDisabled={setIsBlocked}
      />
      <WithdrawalDestinationDisclaimer />
      <View style={styles.continue}>
        <ContinueButton
          testID={testIds.continueButton}
          disabled={isBlocked || !checkIsContinueButtonEnabled(details)}
          onPress={handleContinue}
        />
      </View>
    </View>
  );
}

/** Returns the reason why the account preselected by the app can't be used. */
function useAccountUnavailableReason({ state, initialAccountId }: Props) {
  const { isHalvixMode } = useWithdrawalConfig();
  const flags = useCryptoRolloutFlags();
  const { selectedAccount, selectedAccountConfirmed, tradingAccounts } = state.withdrawalDetails;
  // Gives no reason until the accounts are stored and the selection is confirmed. Before that, a
  // missing account only means that the selection hasn't run yet, and a reason would replace the
  // step too early.
  if (!isHalvixMode || !tradingAccounts || !selectedAccountConfirmed) return undefined;
  const accountContext = { accounts: tradingAccounts, selected: selectedAccount, initialId: initialAccountId };
  // An empty list means that the user has no account at all; with accounts present, the default
  // reason is that the account is locked.
  const defaultReason = tradingAccounts.length ? message('withdrawal.accountLocked') : noAccountMessage;
  return getAccountUnavailableReason(accountContext, 'withdrawal', flags, defaultReason);
}

const styles = StyleSheet.create({
  page: { gap: 2 * GridBasis, minHeight: '100%', padding: 2 * GridBasis },
  title: { marginVertical: GridBasis },
  continue: { marginTop: 4 * GridBasis },
});
