/*
 * Combines a validated amount field with a set of quick amounts. Both use the same handler, which
 * passes the new amount to the parent and then reports whether it is valid. The amount belongs to
 * the parent and comes back as a prop.
 */
import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import { GridBasis } from '~/design-system/funding';
import { commonMessages } from '../../core/locales/commonMessages';
import { useDivisionConfig } from '../../core/user/DivisionConfigProvider';
import { AmountField } from '../../flow/AmountField';
import { findAmountError } from '../../flow/amountValidation';
import { QuickAmounts } from '../../flow/QuickAmounts';
import { type AmountLimits, useDepositAmountValidators } from './useDepositAmountValidators';

type Props = AmountLimits & {
  amount?: number;
  /** Called with the new amount, or with undefined when the field is cleared. */
  onChange: (amount?: number) => void;
  /** Called after each change. `isValid` is true if the amount is within the limits. */
  onValidation?: (isValid: boolean) => void;
  currencyCode: string;
  /** Predefined amounts. */
  options: readonly number[];
  slotMiddle?: ReactNode;
  slotBottom?: ReactNode;
};

/** Deposit amount field with predefined amounts. */
export function DepositAmount({
  amount,
  onChange,
  onValidation,
  currencyCode,
  options,
  slotMiddle,
  slotBottom,
  ...limits
}: Props) {
  const { lang } = useLocale();
  const isOneStep = useDivisionConfig()?.oneStepDepositFlow;
  // `limits` holds the props that aren't destructured by name, so a limit added to `AmountLimits`
  // reaches the validators without a change here.
  const validators = useDepositAmountValidators(currencyCode, limits);
  const handleChange = (next?: number) => {
    onChange(next);
    // Checks `next` instead of `amount`, which still holds the previous value during this call.
    onValidation?.(!findAmountError(validators, next));
  };
  // The limit is the first truthy value in the order given. If `remainingContribution` is
  // undefined, the deposit limit is 2000 and the transaction maximum is 5000, it is 2000.
  const quickAmounts = (
    <QuickAmounts
      options={options}
      currency={currencyCode}
      value={amount}
      limit={limits.remainingContribution || limits.depositLimitAmount || limits.maximumTransactionAmount || undefined}
      onChange={handleChange}
    />
  );
  // The one-step flow places the quick amounts directly below the field. Otherwise they follow
  // `slotMiddle`.
  return (
    <View style={styles.column}>
      <AmountField
        label={lang(commonMessages.depositAmount)}
        currency={currencyCode}
        value={amount}
        onChange={handleChange}
        validators={validators}
        startsFocused
      />
      {isOneStep && quickAmounts}
      {slotMiddle}
      {!isOneStep && quickAmounts}
      {slotBottom}
    </View>
  );
}

const styles = StyleSheet.create({ column: { gap: 2 * GridBasis } });
