/*
 * Renders the transfer form from a draft held by its parent: changes go up through `onChange` and
 * return as props. The draft's names are looked up in the current accounts at each render, and the
 * source decides which destinations are offered. The busy state and the back end's errors come
 * from `operation`, which the later steps share.
 */
import Big from 'big.js';
import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import { Button, ButtonSize, ButtonType, GridBasis, Spinner, SpinnerSize } from '~/design-system/funding';
import { useCurrentUser } from '../../core/user/UserProvider';
import { AmountField } from '../../flow/AmountField';
import { LastOutcomeUnknownWarning } from '../../flow/LastOutcomeUnknownWarning';
import { NoAccountsMessage } from '../../payment-methods/accounts/NoAccountsMessage';
import { message } from '../../translations';
import { type ZelmoAccount } from '../accounts/zelmoAccount';
import { findSourceAccount, hasSufficientFunds } from '../accounts/zelmoAccountRules';
import { ZelmoAccountSelector } from '../accounts/ZelmoAccountSelector';
import { NonFieldErrors } from '../confirmation/NonFieldErrors';
import { type SmsConfirmedOperation } from '../confirmation/useSmsConfirmedOperation';
import { clearError } from '../fieldErrors';

/** Stores only the names of the accounts, because their other data changes when the accounts are reloaded. */
export type TransferDraft = { source?: number | string | null; destination?: string; amount?: number };

type Props = {
  /** Undefined while the accounts are loading. */
  accounts?: readonly ZelmoAccount[];
  isRefreshing: boolean;
  draft: TransferDraft;
  /**
   * Takes only the changed fields, which the parent merges into the draft. A field passed as
   * undefined is cleared.
   */
  onChange: (change: TransferDraft) => void;
  operation: SmsConfirmedOperation;
  onSubmit: (transfer: { from: ZelmoAccount; to: ZelmoAccount; amount: string }) => void;
};

/** Form for selecting both accounts and entering the amount. */
export function ZelmoTransferForm({ accounts, isRefreshing, draft, onChange, operation, onSubmit }: Props) {
  const { lang } = useLocale();
  // The hook must stay first in this expression. After another operand, `||` could skip it in some
  // renders, which React doesn't allow for hooks.
  const isLoading = !useCurrentUser() || !accounts || isRefreshing;
  const { busy, errors, setErrors } = operation;
  const { amount } = draft;
  // Can be undefined even if the draft names an account, for instance when its balance has dropped
  // to zero after a reload.
  const source = findSourceAccount(accounts, draft.source, 'transferSource');
  // Undefined while the accounts are loading. Without a source or its list of permitted accounts,
  // nothing passes the filter and the result is empty.
  const destinations = accounts?.filter(({ account_name }) =>
    source?.permissions?.transfer_allowed_to?.includes(account_name),
  );
  // A name that is no longer among the permitted destinations finds nothing, which keeps the
  // button disabled.
  const destination = destinations?.find(({ account_name }) => account_name === draft.destination);
  const isPossible = !!destinations?.length;
  // The second selector has the source's ID as its key, so another source remounts it and no state
  // of its own is carried over.
  return (
    <View style={styles.step}>
      <LastOutcomeUnknownWarning />
      <NoAccountsMessage accounts={accounts} reason={message('zelmo.transfer.notAllowed')} />
      <View style={styles.above}>
        <ZelmoAccountSelector
          accounts={accounts}
          selected={source}
          checksType="transferSource"
          onSelect={({ account_name }) => {
            // The new source may not be allowed to transfer to the old destination, so the user
            // has to choose again.
            onChange({ source: account_name, destination: undefined });
            // The errors were about the previous account.
            setErrors(null);
          }}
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
          onSelect={({ account_name }) => onChange({ destination: account_name })}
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
          // Removes only the error for the amount, which is out of date once the user types.
          // Errors for other fields stay.
          clearError(setErrors, 'amount');
        }}
        validators={[() => errors?.amount]}
        disabled={busy || !isPossible}
      />
      {busy && (
        <View style={styles.spinner}>
          <Spinner size={SpinnerSize.Large} />
        </View>
      )}
      <NonFieldErrors errors={errors} setErrors={setErrors} fields={['amount']} />
      <Button
        type={ButtonType.Primary}
        size={ButtonSize.Medium}
        title={lang(message('zelmo.send')).toUpperCase()}
        loading={busy || isRefreshing}
        disabled={!source || !destination || !hasSufficientFunds(source, amount)}
        onPress={() => {
          // Narrows the types for `onSubmit` and stops an empty or zero amount. Without an
          // argument, `toFixed` keeps the digits and avoids exponents: 200 becomes "200", and
          // 0.0000001 does not become "1e-7".
          if (source && destination && amount)
            onSubmit({ from: source, to: destination, amount: new Big(amount).toFixed() });
        }}
      />
    </View>
  );
}

/**
 * `above` raises the selectors over the amount field, as `zIndex` raises the first selector over
 * the second.
 */
const styles = StyleSheet.create({
  step: { gap: 2 * GridBasis, padding: 2 * GridBasis },
  above: { zIndex: 1 },
  spinner: { height: 6 * GridBasis },
});
