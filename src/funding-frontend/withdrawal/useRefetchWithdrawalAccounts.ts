/*
 * Reloads the accounts in one step and applies them in another: the outer function only fetches,
 * and the function it resolves to only dispatches. State and flags come from the render in which
 * the outer function was created. The trading account is checked first, since the options for the
 * bank account depend on its currency.
 */
import { useBankAccounts } from '../bank-accounts/records/useBankAccounts';
import { useTradingAccounts } from '../core/accounts/useTradingAccounts';
import { useDivisionConfig } from '../core/user/DivisionConfigProvider';
import { type RefetchAccounts } from '../flow/PaymentFlowContext';
import { useCryptoRolloutFlags } from '../payment-methods/accounts/useCryptoRolloutFlags';
import { getUsableBankAccount, withdrawAccountOptions } from '../payment-methods/bank-choice/bankAccountOptions';
import { checkIsAccountValid } from './rules/parameterRules';
import { isExistingBankAccount } from './state/withdrawalDetails';
import { type WithdrawalStepProps } from './state/withdrawalState';

/**
 * Returns a function that reloads the accounts after a withdrawal is rejected. If the selected account or bank account
 * can no longer be used, the user returns to the first step.
 */
export function useRefetchWithdrawalAccounts({ state, dispatch }: WithdrawalStepProps): RefetchAccounts {
  const { selectedAccount, selectedPaymentMethod, selectedBankAccount: chosen } = state.withdrawalDetails;
  const { getRequiredAccounts } = useTradingAccounts();
  const { getBankAccounts } = useBankAccounts();
  const config = useDivisionConfig();
  const flags = useCryptoRolloutFlags();
  return async () => {
    // Both lists are loaded in parallel, and if either request fails, no function is returned and
    // the state stays as it was.
    const [accounts, bankAccounts] = await Promise.all([
      getRequiredAccounts(),
      isExistingBankAccount(chosen) ? getBankAccounts() : undefined,
    ]);
    const account = accounts.find(({ account_id: id }) => id === selectedAccount?.account_id);
    return () => {
      // The account may have disappeared from the list or may still be there but no longer
      // qualify, for instance after being emptied. Both cases discard the whole withdrawal.
      if (!account || !checkIsAccountValid(account, flags)) {
        dispatch({ type: 'RESET_PAYMENT' });
        return;
      }
      // Updates the balances even if the selections stay, so that the amount page shows the new
      // limit.
      dispatch({ type: 'SET_TRADING_ACCOUNTS', payload: accounts });
      const options =
        bankAccounts && withdrawAccountOptions(bankAccounts, account.currency, config, selectedPaymentMethod?.method);
      const id = chosen?.account_id;
      // Nothing more to do if no bank account was involved or if the selected one is still usable.
      if (!options || getUsableBankAccount(options, id)?.account_id === id) return;
      dispatch({ type: 'GO_TO_INIT_PARAMS' });
      dispatch({ type: 'SET_SELECTED_BANK_ACCOUNT', payload: null });
    };
  };
}
