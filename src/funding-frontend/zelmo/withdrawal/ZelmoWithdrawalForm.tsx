/*
 * Renders the account selector and, depending on whether the selected account has a bank account,
 * either the withdrawal fields or the bank data fields. The same condition selects the rule that
 * enables the button and the callback that the button runs, so these have to change together. The
 * draft and the errors belong to the parent, while the two checkboxes of the bank data are kept
 * here. Nothing is sent from here: `submit` hands the data to the parent.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import {
  Button,
  ButtonSize,
  ButtonType,
  GridBasis,
  InlineNotification,
  InlineNotificationStatus,
  InlineNotificationType,
  Text,
  TextSize,
  TextVariant,
} from '~/design-system/funding';
import { LiveRegion } from '~/platform/LiveRegion';
import { commonMessages } from '../../core/locales/commonMessages';
import { useCurrentUser } from '../../core/user/UserProvider';
import { LastOutcomeUnknownWarning } from '../../flow/LastOutcomeUnknownWarning';
import { NoAccountsMessage } from '../../payment-methods/accounts/NoAccountsMessage';
import { message } from '../../translations';
import { type ZelmoAccount } from '../accounts/zelmoAccount';
import { ZelmoAccountSelector } from '../accounts/ZelmoAccountSelector';
import { NonFieldErrors } from '../confirmation/NonFieldErrors';
import { type SmsConfirmedOperation } from '../confirmation/useSmsConfirmedOperation';
import { BankDataForm } from './BankDataForm';
import { WithdrawalDetailsForm } from './WithdrawalDetailsForm';
import { canSetBankAccount, canWithdraw, type WithdrawalDraft } from './withdrawalRules';

/**
 * `bic` is null if the account doesn't need one, even if the user typed something before clearing
 * the checkbox.
 */
export type BankAccountDetails = { account: ZelmoAccount; iban: string; bic: string | null; holder: string };

type Props = {
  /**
   * Undefined until the accounts have loaded, which shows a spinner. An empty list means that
   * there is nothing to select, so the selector is disabled.
   */
  accounts?: readonly ZelmoAccount[];
  /**
   * Puts the button into its loading state but leaves the fields editable, unlike `isBusy`, which
   * also disables them.
   */
  isRefreshing: boolean;
  account?: ZelmoAccount;
  onAccountSelect: (account: ZelmoAccount) => void;
  draft: WithdrawalDraft;
  onChange: (change: Partial<WithdrawalDraft>) => void;
  /**
   * The operation that matches the selected account: the withdrawal if it has a bank account,
   * otherwise the saving of one. Only its errors are shown.
   */
  operation: SmsConfirmedOperation;
  isBusy: boolean;
  /** Whether to show that the bank account has just been saved. */
  isSuccessBannerShown: boolean;
  onSuccessBannerClose: () => void;
  onWithdraw: (account: ZelmoAccount) => void;
  onBankAccount: (details: BankAccountDetails) => void;
};

/**
 * Form for the withdrawal amount and reason. If the account has no bank account yet, the form asks for the bank account
 * first.
 */
export function ZelmoWithdrawalForm({
  accounts,
  account,
  draft,
  onChange,
  operation,
  isBusy,
  isRefreshing,
  ...form
}: Props) {
  const { lang } = useLocale();
  const user = useCurrentUser();
  const { errors, setErrors } = operation;
  // Lasts as long as the form is on the screen. When the user comes back from the page for the SMS
  // code, the box has to be ticked again.
  const [hasConfirmed, setHasConfirmed] = useState(false);
  /**
   * Whether the BIC checkbox is selected, and for which account. The back end may require a BIC even if the checkbox
   * isn't selected.
   */
  const [bicChoice, setBicChoice] = useState<{ account: string; isTicked: boolean }>();
  // `iban_checked` makes the BIC mandatory whatever the user has chosen. Otherwise a tick counts
  // only for the account it was made for: after ticking the box for `PL/1002`, the user sees it
  // cleared on another account and ticked again on returning.
  const needsBic = !!account?.iban_checked || (!!bicChoice?.isTicked && bicChoice.account === account?.account_name);
  // Used both for the check below and for the props of `BankDataForm`, so the button and the
  // visible fields follow the same values.
  const bankData = { holder: user?.full_name, needsBic, hasConfirmed };
  // A missing account is never ready. The two rules read different parts of the draft, so an
  // unfinished amount doesn't prevent the user from saving a bank account.
  const isReady =
    !!account && (account.bank_account ? canWithdraw(account, draft) : canSetBankAccount(draft, bankData));

  // The empty holder is there for the type: `canSetBankAccount` requires a name, so the button
  // stays disabled without one.
  const submit = () => {
    if (!account) return;
    if (account.bank_account) form.onWithdraw(account);
    else
      form.onBankAccount({
        account,
        iban: draft.iban,
        bic: needsBic ? draft.bic : null,
        holder: user?.full_name ?? '',
      });
  };
  return (
    <View style={styles.step}>
      <LastOutcomeUnknownWarning />
      {form.isSuccessBannerShown && (
        <InlineNotification
          status={InlineNotificationStatus.Success}
          type={InlineNotificationType.Multiline}
          body={lang(message('zelmo.bankData.isSet'))}
          onClose={form.onSuccessBannerClose}
        />
      )}
      <NoAccountsMessage accounts={accounts} reason={message('zelmo.withdrawal.noAccount')} />
      {account && !account.bank_account && (
        <Text size={TextSize.size12} variant={TextVariant.Secondary}>
          {lang(message('zelmo.bankData.description'))}
        </Text>
      )}
      <View style={styles.above}>
        <ZelmoAccountSelector
          accounts={accounts}
          selected={account}
          checksType="withdrawal"
          onSelect={(chosen) => {
            // The new account takes effect with the next render, so `setErrors` below still
            // belongs to the operation of the previous account.
            form.onAccountSelect(chosen);
            // The errors were about the previous account.
            setErrors(null);
          }}
          showSpinner={!user || !accounts || isRefreshing}
          disabled={isBusy || accounts?.length === 0}
          title={lang(commonMessages.withdrawFrom)}
        />
        {!!errors?.account && (
          <LiveRegion isUrgent isFormError message={errors.account} style={styles.error}>
            <Text size={TextSize.size12} variant={TextVariant.Error}>
              {errors.account}
            </Text>
          </LiveRegion>
        )}
      </View>
      {account?.bank_account && (
        <WithdrawalDetailsForm {...{ account, draft, onChange, errors, setErrors }} disabled={isBusy} />
      )}
      {account && !account.bank_account && (
        <BankDataForm
          {...{ draft, onChange, errors, setErrors, ...bankData }}
          disabled={isBusy}
          isBicFixed={!!account.iban_checked}
          onConfirm={setHasConfirmed}
          onBicChoice={(isTicked) => setBicChoice({ account: account.account_name, isTicked })}
        />
      )}
      <NonFieldErrors
        errors={errors}
        setErrors={setErrors}
        fields={[
          'account',
          ...(account?.bank_account ? ['amount'] : ['bank_account', 'bank_account_owner_name']),
          ...(needsBic ? ['bic_swift_code'] : []),
        ]}
      />
      {account && (
        <Button
          type={ButtonType.Primary}
          size={ButtonSize.Medium}
          title={lang(message('zelmo.send')).toUpperCase()}
          loading={isBusy || isRefreshing}
          disabled={!isReady}
          onPress={submit}
        />
      )}
    </View>
  );
}

/**
 * The `zIndex` keeps whatever the selector opens above the fields that follow it, which would
 * otherwise be drawn over it.
 */
const styles = StyleSheet.create({
  step: { gap: 2 * GridBasis, padding: 2 * GridBasis },
  above: { zIndex: 1 },
  // Compensates for the space below the selector.
  error: { marginTop: -1.5 * GridBasis },
});
