/*
 * Renders the inputs for the bank account and keeps no state of its own. The values come in
 * through props, and an edit goes back as a partial change to the shared draft or through a
 * callback. Typed text is filtered before it reaches the draft, and an edit also clears the back
 * end's error for that field. The BIC field is shown only while `needsBic` is true, and the
 * read-only holder once the user has confirmed.
 */
import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import { Checkbox, GridBasis, Text, TextSize } from '~/design-system/funding';
import { message } from '../../translations';
import { filterBicSwift, filterLettersAndDigits } from '../confirmation/filters';
import { TextField } from '../../ui-kit/TextField';
import { clearError, type SetFieldErrors, type ZelmoFieldErrors } from '../fieldErrors';
import { type WithdrawalDraft } from './withdrawalRules';

type Props = {
  draft: WithdrawalDraft;
  onChange: (change: Partial<WithdrawalDraft>) => void;
  errors: ZelmoFieldErrors;
  setErrors: SetFieldErrors;
  /**
   * Taken from the user's profile, not from the draft, so it can't be edited here. While it is
   * undefined, the field is empty and `canSetBankAccount` keeps the form from being sent.
   */
  holder?: string;
  hasConfirmed: boolean;
  onConfirm: (hasConfirmed: boolean) => void;
  needsBic: boolean;
  /** Whether the back end requires a BIC. If so, the user can't change the BIC checkbox. */
  isBicFixed: boolean;
  onBicChoice: (needsBic: boolean) => void;
  disabled: boolean;
};

/** Form for the user's own bank account, which receives withdrawals. */
export function BankDataForm({ draft, onChange, errors, setErrors, disabled, ...form }: Props) {
  const { lang } = useLocale();
  return (
    <View style={styles.form}>
      <Checkbox
        isMultiline
        label={`* ${lang(message('zelmo.bankData.confirm'))}`}
        value={form.hasConfirmed}
        disabled={disabled}
        onChange={() => form.onConfirm(!form.hasConfirmed)}
      />
      {form.hasConfirmed && (
        <TextField
          label={lang(message('zelmo.bankData.holder'))}
          placeholder={lang(message('zelmo.bankData.holder.placeholder'))}
          value={form.holder ?? ''}
          error={errors?.bank_account_owner_name}
          disabled
        />
      )}
      <TextField
        label={lang(message('zelmo.bankData.iban'))}
        placeholder={lang(message('zelmo.bankData.iban.placeholder'))}
        value={draft.iban}
        onChange={(typed) => {
          // Spaces and dashes are dropped but the case is kept: `pl41 9999-0000` becomes
          // `pl4199990000`.
          onChange({ iban: filterLettersAndDigits(typed) });
          // Errors are keyed by the back end's field names, so the key is `bank_account` although
          // the draft calls the value `iban`.
          clearError(setErrors, 'bank_account');
        }}
        error={errors?.bank_account}
        disabled={disabled}
      />
      <Checkbox
        isMultiline
        label={lang(message('zelmo.bankData.needsBic'))}
        value={form.needsBic}
        disabled={disabled || form.isBicFixed}
        onChange={() => form.onBicChoice(!form.needsBic)}
      />
      {form.needsBic && (
        <TextField
          label={lang(message('zelmo.bankData.bic'))}
          value={draft.bic}
          onChange={(typed) => {
            // Letters become capitals and spaces stay: `ab cd-12.x` becomes `AB CD12X`.
            onChange({ bic: filterBicSwift(typed) });
            clearError(setErrors, 'bic_swift_code');
          }}
          error={errors?.bic_swift_code}
          disabled={disabled}
        />
      )}
      <Text size={TextSize.size12}>{lang(message('zelmo.bankData.ownAccount'))}</Text>
    </View>
  );
}

const styles = StyleSheet.create({ form: { gap: 2 * GridBasis } });
