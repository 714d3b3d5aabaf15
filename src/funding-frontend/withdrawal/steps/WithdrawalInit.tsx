/*
 * Loads the selected bank account when the step opens and reports whether its ownership is already
 * established. The step shows a spinner until the dispatched result moves the flow on. If loading
 * fails, the user can retry or return to the first step.
 */
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { GridBasis, Spinner, SpinnerSize } from '~/design-system/funding';
import { LoadFailed, useLoadData } from '~/page-kit';
import { isConfirmed } from '../../bank-accounts/records/bankAccountRules';
import { useBankAccounts } from '../../bank-accounts/records/useBankAccounts';
import { useErrorHandling } from '../../core/errors/useErrorHandling';
import { BackButton } from '../../ui-kit/BackButton';
import { getWithdrawalDraft, type WithdrawalStepProps } from '../state/withdrawalState';

/** Checks whether the bank account is known to belong to the user, or whether a bank statement is needed first. */
export function WithdrawalInit({ state, dispatch }: WithdrawalStepProps) {
  const { bankAccount } = getWithdrawalDraft(state);
  const { getBankAccount } = useBankAccounts();
  const { withErrorHandling } = useErrorHandling();
  // The empty dependency list loads the account once per mount; after that, only `retry` loads it
  // again.
  const { data, failed, retry } = useLoadData(
    () => withErrorHandling(getBankAccount(bankAccount?.account_id ?? 0)),
    [],
  );

  // Either a confirmed status or at least one statement on file is enough, and a missing list
  // counts as no statements. As an effect event it can use the current `dispatch` without making
  // the effect below run again.
  const reportOwnership = useEffectEvent(({ status, account_statements: statements }: NonNullable<typeof data>) =>
    dispatch({ type: 'OWNERSHIP_CHECKED', payload: isConfirmed(status) || !!statements?.length }),
  );
  // Dispatching from an effect keeps rendering free of side effects. It runs once for each loaded
  // `data` object.
  useEffect(() => {
    if (data) reportOwnership(data);
  }, [data]);

  if (failed)
    return (
      <View style={styles.page}>
        <LoadFailed onRetry={retry} />
        <BackButton onPress={() => dispatch({ type: 'GO_TO_INIT_PARAMS' })} />
      </View>
    );
  return (
    <View style={styles.waiting}>
      <Spinner size={SpinnerSize.Large} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { gap: 2 * GridBasis, padding: 2 * GridBasis },
  waiting: { alignItems: 'center', paddingVertical: 4 * GridBasis },
});
