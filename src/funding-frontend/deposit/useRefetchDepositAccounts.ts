/*
 * Works in two phases: the returned function first loads fresh accounts without touching the
 * state, then resolves to a second function that applies them. The caller therefore decides when
 * the screen changes. If either request fails, the promise rejects and nothing is dispatched.
 */
import { useTradingAccounts } from '../core/accounts/useTradingAccounts';
import { TransferMethod } from '../core/accounts/TransferMethod';
import { type RefetchAccounts } from '../flow/PaymentFlowContext';
import { getAccountDisabledMessage } from '../payment-methods/accounts/accountChecks';
import { useCryptoRolloutFlags } from '../payment-methods/accounts/useCryptoRolloutFlags';
import { useAch } from '../payment-methods/ach/useAch';
import { depositAccountOptions, getUsableBankAccount } from '../payment-methods/bank-choice/bankAccountOptions';
import { type DepositDetailsState } from '../payment-methods/state/depositDetails';
import { type DepositDispatch } from '../payment-methods/state/depositState';

/**
 * Refetches the accounts after a refused payment. Returns to the selection of account and payment method if the trading
 * account or bank account can no longer be used.
 */
export function useRefetchDepositAccounts(details: DepositDetailsState, dispatch: DepositDispatch): RefetchAccounts {
  const { selectedAccount, selectedBankAccount, selectedPaymentMethod } = details;
  const { getRequiredAccounts } = useTradingAccounts();
  const { getAchBankAccounts } = useAch();
  const flags = useCryptoRolloutFlags();
  const isAch = selectedPaymentMethod?.method === TransferMethod.PayflowACH;
  return async () => {
    // Bank accounts are loaded only for ACH; for other methods the value is null, which also skips
    // the bank account check below.
    const [accounts, achBankAccounts] = await Promise.all([getRequiredAccounts(), isAch ? getAchBankAccounts() : null]);
    const account = accounts.find(({ account_id: id }) => id === selectedAccount?.account_id);
    return () => {
      // Covers both an account that is gone from the new list and one that is still there but
      // disabled for deposits. The return keeps the new accounts from being stored after the
      // reset.
      if (!account || getAccountDisabledMessage(account, 'deposit', flags)) {
        dispatch({ type: 'RESET' });
        return;
      }
      dispatch({ type: 'SET_TRADING_ACCOUNTS', payload: accounts });
      dispatch({ type: 'SET_BANK_ACCOUNTS', payload: null });
      dispatch({ type: 'SET_ACH_BANK_ACCOUNTS', payload: achBankAccounts ?? null });
      const options = achBankAccounts && depositAccountOptions(achBankAccounts, account.currency, 'deposit-ach');
      const id = selectedBankAccount?.account_id;
      // Stays on the current step if the selected bank account is still the usable one. For
      // example, with 8 selected, getting 8 back changes nothing, while getting another account or
      // none leads back to the selection.
      if (!options || getUsableBankAccount(options, id)?.account_id === id) return;
      dispatch({ type: 'RESET_PAYMENT_METHOD_STATE' });
      dispatch({ type: 'GO_BACK' });
    };
  };
}
