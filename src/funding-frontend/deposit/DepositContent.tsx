/*
 * Picks the view for the current step of the deposit. The step is read from the reducer's state,
 * so a view moves on by dispatching an action, not by calling this component.
 */
import { StyleSheet, View } from 'react-native';
import { GridBasis } from '~/design-system/funding';
import { CreateBankAccountInDeposit } from '../bank-accounts/create/CreateBankAccountInDeposit';
import { LastOutcomeUnknownWarning } from '../flow/LastOutcomeUnknownWarning';
import { Payment } from '../payment-methods/Payment';
import { DepositFlowStep } from '../payment-methods/state/depositDetails';
import { type DepositContentProps } from './DepositContentProps';
import { DepositParameters } from './DepositParameters';

/** Layout that shows one step of a deposit at a time. */
export function DepositContent(props: DepositContentProps) {
  const { state, dispatch } = props;
  switch (state.depositDetails.depositFlowStep) {
    case DepositFlowStep.PAYMENT:
      return <Payment {...props} />;
    case DepositFlowStep.CREATE_BANK_ACCOUNT:
      // The form gets no callbacks here, unlike in the overlays, and relies on `state` and
      // `dispatch`.
      return (
        <View style={styles.form}>
          <CreateBankAccountInDeposit state={state} dispatch={dispatch} />
        </View>
      );
    // Covers the initial step and any step without a case of its own.
    default:
      return (
        <>
          <LastOutcomeUnknownWarning style={styles.notice} />
          <DepositParameters {...props} />
        </>
      );
  }
}

const styles = StyleSheet.create({
  form: { padding: 2 * GridBasis },
  notice: { padding: 2 * GridBasis, paddingBottom: 0 },
});
