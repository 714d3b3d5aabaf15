/*
 * Renders the amount and the reason of a withdrawal, and a description field if the last reason is
 * chosen. The values live in the parent's draft, and edits are reported as partial changes. The
 * amount is checked against the account on every render, so the message follows both typing and a
 * reloaded balance.
 */
import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import { GridBasis, RadioButtonsGroup } from '~/design-system/funding';
import { AmountField } from '../../flow/AmountField';
import { message } from '../../translations';
import { type ZelmoAccount } from '../accounts/zelmoAccount';
import { hasSufficientFunds } from '../accounts/zelmoAccountRules';
import { TextField } from '../../ui-kit/TextField';
import { clearError, type SetFieldErrors, type ZelmoFieldErrors } from '../fieldErrors';
import { otherReasonIndex, reasonOptions, type WithdrawalDraft } from './withdrawalRules';

type Props = {
  account: ZelmoAccount;
  draft: WithdrawalDraft;
  onChange: (change: Partial<WithdrawalDraft>) => void;
  errors: ZelmoFieldErrors;
  setErrors: SetFieldErrors;
  disabled: boolean;
};

export function WithdrawalDetailsForm({ account, draft, onChange, errors, setErrors, disabled }: Props) {
  const { lang } = useLocale();
  // An empty or zero amount gives no message, because the user may not have finished typing. If
  // 4000 has been entered and a reload lowers the balance to 1000, the message appears without
  // another edit. It takes precedence over the back end's error for the amount.
  const isTooMuch = !!draft.amount && draft.amount > 0 && !hasSufficientFunds(account, draft.amount);
  return (
    <View style={styles.form}>
      <AmountField
        label={`${lang(message('zelmo.withdrawal.amount'))} *`}
        currency={account.currency}
        value={draft.amount}
        onChange={(amount) => {
          onChange({ amount });
          // The back end's error was about the previous amount, so it must not stay next to the
          // new one.
          clearError(setErrors, 'amount');
        }}
        validators={[() => (isTooMuch ? lang(message('zelmo.withdrawal.tooMuch')) : errors?.amount)]}
        disabled={disabled}
      />
      <RadioButtonsGroup
        label={`${lang(message('zelmo.withdrawal.reason'))} *`}
        options={reasonOptions.map((reason) => lang(reason))}
        value={draft.reason}
        onChange={(reason) => onChange({ reason })}
        disabled={disabled}
      />
      {draft.reason === otherReasonIndex && (
        <TextField
          label={lang(message('zelmo.withdrawal.otherReason'))}
          placeholder={lang(message('zelmo.withdrawal.otherReason'))}
          value={draft.otherReason}
          onChange={(otherReason) => onChange({ otherReason })}
          disabled={disabled}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ form: { gap: 2 * GridBasis } });
