/*
 * Loads the accounts again and returns a second function that brings the flow state in line with
 * them. Splitting the work lets the caller choose when the state changes. The outcome is one of
 * three: a full reset, a return to the first step without a bank account, or updated accounts with
 * the selections kept.
 */
import { useBankAccounts } from '../bank-accounts/records/useBankAccounts';
import { useTradingAccounts } from '../core/accounts/useTradingAccounts';
import { useDivisionConfig } from '../core/user/DivisionConfigProvider';
import { type ReadAnew } from '../flow/FlowContext';
import { useCryptoRollout } from '../payment-methods/accounts/useCryptoRollout';
import { usableChoice, withdrawAccountOptions } from '../payment-methods/bank-choice/accountOptions';
import { checkIsAccountValid } from './rules/parameterRules';
import { isBankAccount } from './state/withdrawalDetails';
import { type WithdrawalStepProps } from './state/withdrawalState';

/** After a refusal: a withdrawal whose account or bank account can't be used any longer goes back to their choice. */
export function useReadAnew({ state, dispatch }: WithdrawalStepProps): ReadAnew {
  const { selectedAccount, selectedPaymentMethod, selectedBankAccount: chosen } = state.withdrawalDetails;
  const { getKnownAccounts } = useTradingAccounts();
  const { getBankAccounts } = useBankAccounts();
  const config = useDivisionConfig();
  const flags = useCryptoRollout();
  return async () => {
    // Bank accounts are requested only if an existing one is selected; otherwise `bankAccounts`
    // stays undefined and the check further down is skipped.
    const [accounts, bankAccounts] = await Promise.all([
      getKnownAccounts(),
      isBankAccount(chosen) ? getBankAccounts() : undefined,
    ]);
    const account = accounts.find(({ account_id: id }) => id === selectedAccount?.account_id);
    return () => {
      // Returns early, because the remaining steps need the currency of a valid account.
      if (!account || !checkIsAccountValid(account, flags)) {
        dispatch({ type: 'RESET_PAYMENT' });
        return;
      }
      dispatch({ type: 'SET_TRADING_ACCOUNTS', payload: accounts });
      const options =
        bankAccounts && withdrawAccountOptions(bankAccounts, account.currency, config, selectedPaymentMethod?.method);
      const id = chosen?.account_id;
      // The IDs are compared because the result may be a different account from the selected one,
      // which would also mean that the selection is no longer usable.
      if (!options || usableChoice(options, id)?.account_id === id) return;
      dispatch({ type: 'GO_TO_INIT_PARAMS' });
      dispatch({ type: 'SET_SELECTED_BANK_ACCOUNT', payload: null });
    };
  };
}
