/*
 * Draws the bank account dropdown for ACH deposits and, where instant credit is enabled for the
 * trading account, the offer below it. A hook loads the accounts and writes them to the deposit
 * state, and the options are built from that state rather than from the loaded result, so the
 * skeleton stays until the state has been filled. Linking an account through Plaid empties the
 * stored lists, which leads to a new load, after which the hook preselects the new account.
 * Choices by the user and by the hook both go out through `onBankAccountSelect`.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import {
  Checkbox,
  GridBasis,
  InlineNotification,
  InlineNotificationStatus,
  InlineNotificationType,
  Text,
  TextSize,
} from '~/design-system/funding';
import { LoadFailed, useLoadData, useLocation } from '~/page-kit';
import { isCapitalOne } from '../../bank-accounts/bank-link/bankLink';
import { CreateBankAccountInstantVerificationMessage } from '../../bank-accounts/bank-link/CreateBankAccountInstantVerificationMessage';
import { PlaidGetInstantlyEVerifiedButton } from '../../bank-accounts/bank-link/PlaidGetInstantlyEVerifiedButton';
import { type BankAccount, BankAccountStatus } from '../../bank-accounts/records/bankAccount';
import { isConfirmed } from '../../bank-accounts/records/bankAccountRules';
import { TransferType } from '../../bank-accounts/records/featureTypes';
import { type FundingTradingAccount } from '../../core/accounts/FundingTradingAccount';
import { useErrorHandling } from '../../core/errors/useErrorHandling';
import { commonMessages } from '../../core/locales/commonMessages';
import { useDivisionConfig } from '../../core/user/DivisionConfigProvider';
import { message } from '../../translations';
import { AchAdvanceInfoContainer } from '../ach/AchAdvanceInfoContainer';
import { OptOutModal } from '../ach/OptOutModal';
import { useAch } from '../ach/useAch';
import { BoldText } from '../../core/ui/InlineLink';
import { usePaymentMethodConfig } from '../methods/usePaymentMethods';
import { depositAccountOptions } from './bankAccountOptions';
import { BankAccountSelector } from './BankAccountSelector';
import { type PaymentOptionProps } from './BankPaymentOption';

/**
 * Accounts with this discriminator get an explanation only, while the others are also offered
 * verification through Plaid.
 */
const LINKED_ACCOUNT_DISCRIMINATOR = 'plaid';

/** Bank account dropdown for ACH deposits, with an instant credit offer. */
export function AchBankPaymentOption({
  state,
  dispatch,
  onBankAccountSelect,
  onConfirm,
  onAchAdvanceCheck,
}: PaymentOptionProps & { onAchAdvanceCheck: () => void }) {
  const { lang } = useLocale();
  const { selectedAccount, selectedBankAccount: selected, achAdvanceOptedOut, showPlaidSpinner } = state.depositDetails;
  const { options, failed, retry, onFinishPlaid } = useAchBankAccounts({ state, dispatch, onBankAccountSelect });
  const isInstant = usePaymentMethodConfig().isInstantAchEnabled(selectedAccount?.discriminator);
  // A missing config or allowance counts as 0, and a numeric string is converted to a number.
  const allowance = Number(useDivisionConfig()?.paymentMethods?.ach?.instantAchCreditAllowance ?? 0);
  const [isOptOutModalOpen, setIsOptOutModalOpen] = useState(false);

  // This return has to stay below the hooks, because React needs the same hooks in the same order
  // on every render.
  if (failed) return <LoadFailed onRetry={retry} />;
  const isChosen = !!selected?.account_id;
  // A confirmed account still counts as unavailable here, because nothing below e-verified passes,
  // and a Capital One account is unavailable even when it is e-verified. Without a chosen account
  // the result is false, so no warning appears.
  const isInstantUnavailable =
    isChosen && (selected.status !== BankAccountStatus.E_VERIFIED || isCapitalOne(selected.institution_id));
  return (
    // Keeps the open list in front of the content below.
    <View style={Platform.OS !== 'android' && styles.raised}>
      <BankAccountSelector
        accounts={options}
        selectedId={selected?.account_id}
        onSelect={onBankAccountSelect}
        showSpinner={!options || showPlaidSpinner}
        dispatch={dispatch}
        onConfirm={onConfirm}
      />
      {isInstant && (
        <View style={styles.offer}>
          {!achAdvanceOptedOut && isInstantUnavailable && (
            <InlineNotification
              status={InlineNotificationStatus.Warning}
              type={InlineNotificationType.Multiline}
              title={lang(
                selected.discriminator === LINKED_ACCOUNT_DISCRIMINATOR
                  ? commonMessages.importantInformation
                  : message('ach.selectedBankAccountIsNotEVerified'),
              )}
              // Passed in `links`, because `body` is rendered as text, and phones can't place a view inside text.
              links={[
                <AchBankPaymentOptionInformation
                  key="information"
                  selectedAccount={selectedAccount}
                  selectedBankAccount={selected}
                  isConfirmedHere={!!onConfirm}
                  onPlaidLoading={(payload) => dispatch({ type: 'SET_SHOW_PLAID_SPINNER', payload })}
                  onFinishPlaid={onFinishPlaid}
                />,
              ]}
            />
          )}
          {!achAdvanceOptedOut && isChosen && selected.discriminator !== LINKED_ACCOUNT_DISCRIMINATOR && (
            <CreateBankAccountInstantVerificationMessage />
          )}
          <AchAdvanceInfoContainer
            instantAchCreditAllowance={allowance}
            currency={selectedAccount?.currency ?? 'USD'}
          />
          {selected && isConfirmed(selected.status) && (
            <Checkbox
              testID="achAdvanceOptOut"
              label={lang(message('paymentOptions.achBank.optOut'))}
              isMultiline
              value={achAdvanceOptedOut}
              onChange={() => (achAdvanceOptedOut ? onAchAdvanceCheck() : setIsOptOutModalOpen(true))}
            />
          )}
          <OptOutModal
            visible={isOptOutModalOpen}
            onOptOut={() => {
              // Opting back in calls this same callback straight from the checkbox, again without
              // an argument. The modal is a step for opting out alone.
              onAchAdvanceCheck();
              setIsOptOutModalOpen(false);
            }}
            onCancel={() => setIsOptOutModalOpen(false)}
          />
        </View>
      )}
    </View>
  );
}

/**
 * Loads the bank accounts that can be debited and preselects one. Prefers a newly linked account or the one in the
 * navigation state, then an e-verified one.
 */
function useAchBankAccounts({ state, dispatch, onBankAccountSelect }: PaymentOptionProps) {
  const { achBankAccounts, selectedAccount, selectedBankAccount: selected } = state.depositDetails;
  const { getAchBankAccounts } = useAch();
  const { withErrorHandling } = useErrorHandling();
  // Kept outside the deposit state so that it outlives the reload after Plaid. The new account can
  // be matched only once the fresh list has arrived.
  const [linkedId, setLinkedId] = useState<number>();
  const initialId = (useLocation().state as { bankAccountId?: number | string } | null | undefined)?.bankAccountId;

  // Accounts already in the state are returned as they are, without a request. That is why setting
  // `achBankAccounts` to null is enough to ask for a fresh list.
  const { data, failed, retry } = useLoadData(
    async () => achBankAccounts ?? withErrorHandling(getAchBankAccounts()),
    [achBankAccounts],
  );
  const storeAccounts = useEffectEvent((accounts: BankAccount[]) => {
    // Data that came from the state is the same array, so the identity check avoids dispatching
    // what is already stored.
    if (accounts !== achBankAccounts) dispatch({ type: 'SET_ACH_BANK_ACCOUNTS', payload: accounts });
  });
  // Depends on `data` alone. When Plaid resets the stored list to null, that change doesn't run
  // this effect, so the old list isn't written back over the reset.
  useEffect(() => {
    if (data) storeAccounts(data);
  }, [data]);

  const options =
    achBankAccounts && depositAccountOptions(achBankAccounts, selectedAccount?.currency ?? '', 'deposit-ach');
  // Keeps the order of the options, so the first entry is the newest usable account.
  const enabled = options?.flatMap(({ value, disabled }) => (disabled ? [] : [value]));
  // Looks the selection up by id, because a reload creates new account objects and the selected
  // one may have become disabled.
  const isUsable = !!selected && !!enabled?.some(({ account_id: id }) => id === selected.account_id);
  // Ids are compared as strings, because the navigation state may hold either type. Example with
  // usable accounts 9 (confirmed), 7 (e-verified) and 4 (confirmed): an initial id of "4" gives 4,
  // no id gives 7, and if 7 weren't e-verified the result would be 9. With no usable account it is
  // null.
  const preferred =
    enabled?.find(({ account_id: id }) => id === linkedId || String(id) === String(initialId)) ??
    enabled?.find(({ status }) => status === BankAccountStatus.E_VERIFIED) ??
    enabled?.[0] ??
    null;
  // True if the selection is missing or unusable and there is something to change. An unusable
  // selection without a replacement is cleared to null, but null isn't selected again when nothing
  // was selected, which would be pointless.
  const needsChoice = !!enabled && !isUsable && (!!selected || !!preferred);
  const selectPreferred = useEffectEvent(() => onBankAccountSelect(preferred));
  // Runs when the flag turns true, not whenever `preferred` changes, so a usable choice by the
  // user stays. After linking, the flag is false while the list is null and turns true when the
  // new list arrives without a selection.
  useEffect(() => {
    if (needsChoice) selectPreferred();
  }, [needsChoice]);

  return {
    options: options ?? undefined,
    failed,
    retry,
    /** Called when the user leaves Plaid, with or without new accounts. */
    onFinishPlaid: (created?: BankAccount[]) => {
      // Wire transfers and cheques keep their own list in `bankAccounts`, so both lists are
      // emptied to make the new account show up in either dropdown.
      dispatch({ type: 'SET_ACH_BANK_ACCOUNTS', payload: null });
      dispatch({ type: 'SET_BANK_ACCOUNTS', payload: null });
      // If the user left Plaid without a new account, the lists are still reloaded but the current
      // selection stays.
      if (!created?.length) return;
      // The old selection would usually still be usable after the reload, so `needsChoice` would
      // stay false and the linked account wouldn't be selected.
      dispatch({ type: 'SET_SELECTED_BANK_ACCOUNT', payload: null });
      // If several accounts were created at once, the first is the one to preselect.
      setLinkedId(created[0]?.account_id);
    },
  };
}

type InformationProps = {
  selectedAccount: FundingTradingAccount | null;
  selectedBankAccount: BankAccount;
  /** Whether the button that continues the deposit is in the selector instead of at the end of the page. */
  isConfirmedHere?: boolean;
  /**
   * Sets `showPlaidSpinner` in the deposit state, which replaces the dropdown with its skeleton
   * and disables the confirmation button.
   */
  onPlaidLoading: (isLoading: boolean) => void;
  onFinishPlaid: (accounts?: BankAccount[]) => void;
};

/** Explains why the bank account doesn't qualify for an instant credit, and what the user can do about it. */
export function AchBankPaymentOptionInformation({
  selectedAccount,
  selectedBankAccount: { discriminator, institution_id: institution },
  isConfirmedHere = false,
  onPlaidLoading,
  onFinishPlaid,
}: InformationProps) {
  const { lang } = useLocale();
  // The button name is put in upper case in the same way as the title of the selector's
  // confirmation button, so that the text matches what the user sees.
  const nextStepText = isConfirmedHere
    ? lang(message('ach.clickButton'), { button: lang(commonMessages.deposit).toUpperCase() })
    : lang(commonMessages.clickContinueBelow);
  if (discriminator !== LINKED_ACCOUNT_DISCRIMINATOR)
    return (
      <View style={[styles.whole, styles.information]}>
        <Text size={TextSize.size14}>
          {lang(message('ach.selectedBankAccountIsNotEVerifiedStatusDescription'), {
            clickForInstantDeposit: <BoldText>{lang(message('ach.clickForInstantDeposit'))}</BoldText>,
            clickContinueBelow: nextStepText,
          })}
        </Text>
        <PlaidGetInstantlyEVerifiedButton
          selectedAccount={selectedAccount}
          transferType={TransferType.Deposit}
          onPlaidLoading={onPlaidLoading}
          onFinish={onFinishPlaid}
        />
      </View>
    );
  // The Capital One text takes precedence, since for that bank the institution rules out instant
  // credit whatever the account's status.
  const reason = isCapitalOne(institution)
    ? message('ach.selectedBankAccountIsNotEVerifiedDescription')
    : message('ach.selectedBankAccountIsNotEVerifiedStatusPlaidDescription');
  return (
    <Text size={TextSize.size14} style={styles.whole}>
      {lang(reason, {
        typicallyTakeUp: <BoldText>{lang(message('ach.typicallyTakeUp'))}</BoldText>,
        clickContinueBelow: <BoldText>{nextStepText}</BoldText>,
      })}
    </Text>
  );
}

const styles = StyleSheet.create({
  raised: { zIndex: 1 },
  offer: { gap: 2 * GridBasis, marginTop: 2 * GridBasis },
  whole: { width: '100%' },
  information: { gap: 2 * GridBasis },
});
