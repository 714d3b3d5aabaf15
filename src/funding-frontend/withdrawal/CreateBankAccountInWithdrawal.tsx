import { StyleSheet, View } from 'react-native';
import { GridBasis } from '~/design-system/funding';
import { CreateBankAccountParameters } from '../bank-accounts/create/CreateBankAccountParameters';
import { TransferType } from '../bank-accounts/records/featureTypes';
import { BackButton } from '../ui-kit/BackButton';
import { type WithdrawalStepProps } from './state/withdrawalState';

/** Step for adding a bank account. Afterwards, the user returns to the first step, with the new account selected. */
export const CreateBankAccountInWithdrawal = ({ state, dispatch }: WithdrawalStepProps) => (
  <View style={styles.page}>
    <CreateBankAccountParameters
      formInComponent
      transferType={TransferType.Withdrawal}
      accountId={state.withdrawalDetails.selectedAccount?.display_account_id}
      goBack={(account) => {
        dispatch({ type: 'BANK_ACCOUNT_CREATED', payload: account });
        dispatch({ type: 'GO_TO_INIT_PARAMS' });
      }}
    />
    <BackButton onPress={() => dispatch({ type: 'GO_TO_INIT_PARAMS' })} />
  </View>
);

// Same maximum width as the fields inside.
const styles = StyleSheet.create({ page: { gap: 2 * GridBasis, maxWidth: 600, padding: 2 * GridBasis } });
