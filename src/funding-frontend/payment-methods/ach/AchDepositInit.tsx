/*
 * Shows a spinner while the selected bank account and, for an instant deposit, the remaining
 * credit load in parallel. Once the data is there, an effect stores the credit and dispatches the
 * next step, so the user has nothing to press unless loading fails.
 */
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { GridBasis, Spinner, SpinnerSize } from '~/design-system/funding';
import { LoadFailed, useLoadData } from '~/page-kit';
import { isConfirmed } from '../../bank-accounts/records/bankAccountRules';
import { useBankAccounts } from '../../bank-accounts/records/useBankAccounts';
import { useErrorHandling } from '../../core/errors/useErrorHandling';
import { type DepositStepProps } from '../steps/DepositStepProps';
import { useAch } from './useAch';

/** Loads the remaining instant credit and checks whether the user has to upload a bank statement first. */
export function AchDepositInit({ state, dispatch }: DepositStepProps) {
  const { achAdvance, selectedBankAccount } = state.depositDetails;
  const { getBankAccount } = useBankAccounts();
  const { getAchAdvanceRemainingCredit } = useAch();
  const { withErrorHandling } = useErrorHandling();
  const id = selectedBankAccount?.account_id ?? 0;
  const { data, failed, retry } = useLoadData(async () => {
    // Only the account request goes through `withErrorHandling`. A null credit means that none was
    // requested, as opposed to a loaded credit of 0.
    const [account, credit] = await Promise.all([
      withErrorHandling(getBankAccount(id)),
      achAdvance ? getAchAdvanceRemainingCredit() : null,
    ]);
    // Without an account the result is falsy, and the effect below doesn't move on.
    return account && { account, credit };
  }, [id, achAdvance]);

  const continueDeposit = useEffectEvent(({ account, credit }: NonNullable<typeof data>) => {
    // The amount step keeps its Continue button disabled while an instant deposit has a null
    // credit.
    dispatch({ type: 'ACH_SET_REMAINING_CREDIT_BEFORE_DEPOSIT', payload: credit });
    // One existing statement is enough to skip the upload, even if the account isn't confirmed. A
    // missing or empty list counts as none.
    const isTrusted = isConfirmed(account.status) || !!account.account_statements?.length;
    dispatch({ type: isTrusted ? 'ACH_SHOW_DEPOSIT_AMOUNT' : 'ACH_SHOW_UPLOAD_DOCUMENTS' });
  });
  useEffect(() => {
    if (data) continueDeposit(data);
  }, [data]);

  if (failed) return <LoadFailed onRetry={retry} />;
  return (
    <View style={styles.waiting}>
      <Spinner size={SpinnerSize.Large} />
    </View>
  );
}

const styles = StyleSheet.create({ waiting: { alignItems: 'center', paddingVertical: 12 * GridBasis } });
