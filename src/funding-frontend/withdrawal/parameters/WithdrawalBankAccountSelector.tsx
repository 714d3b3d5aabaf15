/*
 * Loads the user's bank accounts, turns them into options for the selected method and currency,
 * and stores the choice in the withdrawal state through `dispatch`. Once options exist and nothing
 * is chosen, an effect selects the first enabled one. The selection lives in the shared state
 * rather than here, so the Continue button of the step can act on it.
 */
import { useEffect, useEffectEvent } from 'react';
import { LoadFailed, useLoadData } from '~/page-kit';
import { checkIsAvailableBankAccount } from '../../bank-accounts/records/bankAccountRules';
import { useBankAccounts } from '../../bank-accounts/records/useBankAccounts';
import { TransferMethod } from '../../core/accounts/TransferMethod';
import { useErrorHandling } from '../../core/errors/useErrorHandling';
import { useDivisionConfig } from '../../core/user/DivisionConfigProvider';
import { withdrawAccountOptions } from '../../payment-methods/bank-choice/bankAccountOptions';
import { BankAccountSelector } from '../../payment-methods/bank-choice/BankAccountSelector';
import { WireSwitchNotification } from '../notifications/switchNotifications';
import { isExistingBankAccount, newBankAccount } from '../state/withdrawalDetails';
import { type WithdrawalStepProps } from '../state/withdrawalState';

type Props = WithdrawalStepProps & {
  /** Switches from FAST to a bank transfer. Undefined if no bank transfer is available. */
  onWirePress?: () => void;
};

/** Dropdown for the destination bank account. If none can be used for FAST, suggests a bank transfer instead. */
export function WithdrawalBankAccountSelector({ state, dispatch, onWirePress }: Props) {
  const { selectedAccount, selectedPaymentMethod, selectedBankAccount: chosen } = state.withdrawalDetails;
  const method = selectedPaymentMethod?.method;
  const config = useDivisionConfig();
  const { getBankAccounts } = useBankAccounts();
  const { withErrorHandling } = useErrorHandling();
  const { data, failed, retry } = useLoadData(() => withErrorHandling(getBankAccounts()), []);
  // Stays undefined until the accounts have loaded, which the code below uses to show the spinner
  // and to hold back the automatic choice.
  const options = data && withdrawAccountOptions(data, selectedAccount?.currency ?? '', config, method);

  // Null is stored as `newBankAccount`, so "add a new account" is an explicit choice and differs
  // from nothing being chosen yet.
  const select = (account: typeof chosen) =>
    dispatch({ type: 'SET_SELECTED_BANK_ACCOUNT', payload: account ?? newBankAccount });
  const needsChoice = !chosen && !!options;
  // Takes the first option that isn't disabled. With options A (disabled) and B (enabled) it
  // selects B; with none enabled it selects `newBankAccount`. The effect event reads the current
  // options without making them a dependency of the effect.
  const choose = useEffectEvent(() => select(options?.find(({ disabled }) => !disabled)?.value ?? null));
  useEffect(() => {
    if (needsChoice) choose();
  }, [needsChoice]);

  if (failed) return <LoadFailed onRetry={retry} />;
  // Applies to FAST only. For other methods the selector stays enabled, so the user can still pick
  // the option for a new account.
  const hasNoUsableAccount = method === TransferMethod.DBSFast && !!options && !checkIsAvailableBankAccount(options);
  return (
    <>
      <BankAccountSelector
        accounts={options}
        selectedId={isExistingBankAccount(chosen) ? chosen.account_id : undefined}
        onSelect={select}
        showSpinner={!options}
        dispatch={dispatch}
        selectedPaymentMethodName={method}
        isDisabled={hasNoUsableAccount}
      />
      {hasNoUsableAccount && <WireSwitchNotification onPress={onWirePress} />}
    </>
  );
}
