import Big from 'big.js';
import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import { Button, ButtonSize, ButtonType, GridBasis, Spinner, SpinnerSize } from '~/design-system/funding';
import { useCurrentUser } from '../../core/user/UserProvider';
import { AmountField } from '../../flow/AmountField';
import { message } from '../../translations';
import { NoAccounts } from '../accounts/NoAccounts';
import { type ZelmoAccount } from '../accounts/zelmoAccount';
import { hasFunds } from '../accounts/zelmoAccountRules';
import { ZelmoAccountSelector } from '../accounts/ZelmoAccountSelector';
import { GeneralError } from '../confirmation/GeneralError';
import { type ConfirmedOperation } from '../confirmation/useConfirmedOperation';
import { clearError } from '../fieldErrors';

export type TransferDraft = { source?: ZelmoAccount; destination?: ZelmoAccount; amount?: number };

type Props = {
  /** Nothing while they load. */
  accounts?: readonly ZelmoAccount[];
  draft: TransferDraft;
  onChange: (change: TransferDraft) => void;
  operation: ConfirmedOperation;
  onSubmit: (from: ZelmoAccount, to: ZelmoAccount, amount: string) => void;
};

/** From which account to which, and how much. */
export function ZelmoTransferForm({ accounts, draft, onChange, operation, onSubmit }: Props) {
  const { lang } = useLocale();
  const isLoading = !useCurrentUser() || !accounts;
  const { busy, errors, setErrors } = operation;
  const { source, destination, amount } = draft;
  const destinations = accounts?.filter(({ account_name }) =>
    source?.permissions?.transfer_allowed_to?.includes(account_name),
  );
  const isPossible = !!destinations?.length;
  return (
    <View style={styles.step}>
      <NoAccounts accounts={accounts} reason={message('zelmo.transfer.notAllowed')} />
      <View style={styles.above}>
        <ZelmoAccountSelector
          accounts={accounts}
          selected={source}
          checksType="transferSource"
          onSelect={(chosen) => onChange({ source: chosen, destination: undefined })}
          showSpinner={isLoading}
          disabled={busy || accounts?.length === 0}
          title={lang(message('transfer.transferFrom'))}
          zIndex={4}
        />
        <ZelmoAccountSelector
          key={source?.account_id}
          accounts={destinations}
          selected={destination}
          checksType="transferDestination"
          onSelect={(chosen) => onChange({ destination: chosen })}
          showSpinner={isLoading}
          disabled={busy || !isPossible}
          title={lang(message('transfer.transferTo'))}
        />
      </View>
      <AmountField
        label={lang(message('common.column.amount'))}
        currency={source?.currency ?? 'EUR'}
        value={amount}
        onChange={(typed) => {
          onChange({ amount: typed });
          clearError(setErrors, 'amount');
        }}
        checks={[() => errors?.amount]}
        disabled={busy || !isPossible}
      />
      {busy && (
        <View style={styles.spinner}>
          <Spinner size={SpinnerSize.Large} />
        </View>
      )}
      <GeneralError errors={errors} setErrors={setErrors} />
      <Button
        type={ButtonType.Primary}
        size={ButtonSize.Medium}
        title={lang(message('zelmo.send')).toUpperCase()}
        loading={busy}
        disabled={!source || !destination || !hasFunds(source, amount)}
        onPress={() => source && destination && amount && onSubmit(source, destination, new Big(amount).toFixed())}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  step: { gap: 2 * GridBasis, padding: 2 * GridBasis },
  above: { zIndex: 1 },
  spinner: { height: 6 * GridBasis },
});
