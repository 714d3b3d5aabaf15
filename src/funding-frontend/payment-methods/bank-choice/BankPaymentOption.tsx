/*
 * Offers the bank accounts for wire transfers and cheques. Accounts are loaded unless the deposit
 * state already has them, then stored through `dispatch`, and the options are built from the
 * stored list. Once these are there, the first usable account is selected if the user has none.
 */
import { useEffect, useEffectEvent } from 'react';
import { LoadFailed, useLoadData } from '~/page-kit';
import { type BankAccount } from '../../bank-accounts/records/bankAccount';
import { useBankAccounts } from '../../bank-accounts/records/useBankAccounts';
import { useErrorHandling } from '../../core/errors/useErrorHandling';
import { type DepositDispatch, type DepositState } from '../state/depositState';
import { depositAccountOptions } from './bankAccountOptions';
import { BankAccountSelector } from './BankAccountSelector';

export type PaymentOptionProps = {
  state: DepositState;
  dispatch: DepositDispatch;
  onBankAccountSelect: (account: BankAccount | null) => void;
  /** Called when the user confirms the selected bank account. If omitted, there is no confirmation button. */
  onConfirm?: () => void;
};

/** Bank account dropdown for wire transfers and cheques. */
export function BankPaymentOption({ state, dispatch, onBankAccountSelect, onConfirm }: PaymentOptionProps) {
  const { bankAccounts, selectedAccount, selectedBankAccount } = state.depositDetails;
  const { getBankAccounts } = useBankAccounts();
  const { withErrorHandling } = useErrorHandling();
  const { data, failed, retry } = useLoadData(
    async () => bankAccounts ?? withErrorHandling(getBankAccounts()),
    [bankAccounts],
  );
  // Undefined until the list is stored, which the selector shows as loading. An empty list gives
  // an empty array instead, which leads to the form for a new account.
  const options = bankAccounts ? depositAccountOptions(bankAccounts, selectedAccount?.currency ?? '') : undefined;

  const storeAccounts = useEffectEvent((accounts: BankAccount[]) => {
    // Skips the dispatch if the loaded array is the one already in the state.
    if (accounts !== bankAccounts) dispatch({ type: 'SET_BANK_ACCOUNTS', payload: accounts });
  });
  useEffect(() => {
    if (data) storeAccounts(data);
  }, [data]);

  // Selects the first usable bank account if none is selected.
  const first = options?.find(({ disabled }) => !disabled)?.value;
  // Covers a missing selection only. An existing selection that can't be used is replaced by
  // `BankAccountSelector`.
  const needsChoice = !selectedBankAccount && !!first;
  const selectFirst = useEffectEvent(() => onBankAccountSelect(first ?? null));
  // The effect follows the flag, so it runs again if the selection is cleared later while a usable
  // account exists.
  useEffect(() => {
    if (needsChoice) selectFirst();
  }, [needsChoice]);

  if (failed) return <LoadFailed onRetry={retry} />;
  return (
    <BankAccountSelector
      accounts={options}
      selectedId={selectedBankAccount?.account_id}
      onSelect={onBankAccountSelect}
      showSpinner={!options}
      dispatch={dispatch}
      onConfirm={onConfirm}
    />
  );
}
