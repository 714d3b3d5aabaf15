/*
 * Lets the user choose the amount of an ACH deposit and move on to the confirmation. The component
 * keeps no amount of its own: changes are dispatched, and the new value comes back through
 * `state`. The Continue button applies its own checks to that value, in addition to the limits
 * handed to the amount field. The Back button is left out in the one-step flow and in Halvix mode.
 */
import { StyleSheet, View } from 'react-native';
import { GridBasis } from '~/design-system/funding';
import { InstantMessage } from '../../core/notifications/InstantMessage';
import { InstantMessageType } from '../../core/notifications/instantMessages';
import { useDivisionConfig } from '../../core/user/DivisionConfigProvider';
import { BackButton } from '../../ui-kit/BackButton';
import { DepositAmountOptions } from '../amount/amountOptions';
import { DepositAmount } from '../amount/DepositAmount';
import { useDepositConfig } from '../DepositConfig';
import { DepositLimits } from '../limits/DepositLimits';
import { getAllowanceInCurrency } from '../limits/useDeposit';
import { ContinueButton } from '../steps/ContinueButton';
import { type DepositStepProps, getDestinationAccount } from '../steps/DepositStepProps';

export function AchDepositAmount({ state, dispatch, depositLimit }: DepositStepProps) {
  const { showDepositLimit, isHalvixMode } = useDepositConfig();
  const isOneStep = useDivisionConfig()?.oneStepDepositFlow;
  const account = getDestinationAccount(state);
  const { achAdvance, selectedPaymentMethod } = state.depositDetails;
  // The default of 0 only serves the check on the Continue button. The field gets the amount from
  // the state, which may be undefined.
  const { amount = 0, remainingCreditBeforeDeposit } = state.achPayment;
  // A missing or zero maximum doesn't block the Continue button. With a maximum of 1000, an amount
  // of 1000 is still accepted and 1000.01 isn't.
  const maxAmount = selectedPaymentMethod?.maxDepositAmount;
  // Null means that the credit isn't known yet. A loaded credit of 0 lets the user continue.
  const isWaitingForCredit = !!achAdvance && remainingCreditBeforeDeposit === null;
  return (
    <View style={styles.step}>
      <DepositAmount
        amount={state.achPayment.amount}
        onChange={(payload) => dispatch({ type: 'ACH_SET_AMOUNT', payload })}
        currencyCode={account.currency}
        options={DepositAmountOptions.ach.predefinedAmountOptions}
        maxAmount={maxAmount}
        depositLimitAmount={getAllowanceInCurrency(account.currency, depositLimit)}
        slotMiddle={showDepositLimit && <DepositLimits depositLimit={depositLimit} />}
      />
      <InstantMessage type={InstantMessageType.DEPOSIT} account={account} paymentMethod={selectedPaymentMethod} />
      <ContinueButton
        disabled={amount <= 0 || (!!maxAmount && amount > maxAmount) || isWaitingForCredit}
        onPress={() => dispatch({ type: 'ACH_SHOW_CONFIRM_DEPOSIT' })}
      />
      {!isOneStep && !isHalvixMode && <BackButton onPress={() => dispatch({ type: 'GO_BACK' })} />}
    </View>
  );
}

const styles = StyleSheet.create({ step: { gap: 2 * GridBasis, padding: 2 * GridBasis } });
