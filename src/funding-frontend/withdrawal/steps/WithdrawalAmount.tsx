/*
 * Renders the amount field together with the available amount, the fee and what remains after the
 * fee. The parent owns the amount and passes the fee and the limit once they are loaded; until
 * then the field is disabled and placeholders stand in for the missing values. Validation messages
 * come from the shared amount rule, whereas the colour of the total is worked out here, so that it
 * also reacts to an empty field.
 */
import Big from 'big.js';
import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import { Divider, GridBasis, Text, TextSize, TextVariant, TextWeight } from '~/design-system/funding';
import { AmountAvailableBone, AmountBone, formatMoney, formatShortMoney } from '~/page-kit';
import { useAppEnv } from '../../core/bootstrap/HalvixProvider';
import { commonMessages } from '../../core/locales/commonMessages';
import { useDivisionConfig } from '../../core/user/DivisionConfigProvider';
import { AmountField } from '../../flow/AmountField';
import { type FundingMessage, message } from '../../translations';
import { validateWithdrawalAmount, type WithdrawalAmountError } from '../rules/availableAmount';

/**
 * The amount is what leaves the trading account, before the fee is subtracted.
 */
type Props = {
  currency: string;
  amount?: number;
  /** Called with undefined when the field is cleared. */
  onChange: (amount?: number) => void;
  /** Maximum amount, or undefined until it is known. */
  withdrawable?: Big;
  /**
   * Undefined while loading. A fee of 0 is a loaded value and enables the field, so don't test it
   * for truthiness.
   */
  fee?: number;
  /**
   * Shown between the help text and the fee row.
   */
  notice?: ReactNode;
  /** Whether to focus the field on mount. False if the user has to fill in another field first. */
  startsFocused?: boolean;
};

/**
 * The Record type makes the compiler ask for a message whenever a new error is added to the rule.
 */
const amountErrorMessages: Record<WithdrawalAmountError, FundingMessage> = {
  notAvailable: message('withdrawal.amount.error.notAvailable'),
  incorrect: message('withdrawal.amount.error.incorrect'),
  lowerThanFee: message('withdrawal.amount.error.lowerThanFee'),
};

/** Amount field with the fee and the net amount. */
export function WithdrawalAmount({
  currency,
  amount,
  onChange,
  withdrawable,
  fee,
  notice,
  startsFocused = true,
}: Props) {
  const { lang, locale } = useLocale();
  const { isLive } = useAppEnv();
  // The instant ACH text needs both the division setting and a live environment. A missing setting
  // at any level counts as off.
  const isAchInstant = !!useDivisionConfig()?.paymentMethods?.ach?.isInstantAchEnabled && isLive;
  const money = { currencyCode: currency, locale, showCurrencySign: true };

  // Returns the translated error, or undefined if there is none. Nothing is checked while the
  // field is empty or the fee or limit is unknown, so no error appears before it can be justified.
  const check = (enteredAmount: Big | undefined) => {
    // A Big is an object and therefore truthy even at zero, so an entered 0 is validated too. The
    // fee is a plain number and has to be compared with undefined, or free withdrawals would skip
    // the check.
    const error =
      enteredAmount && withdrawable && fee !== undefined && validateWithdrawalAmount(enteredAmount, withdrawable, fee);
    // Both values are passed for every error, and each message uses the placeholders it needs.
    return error
      ? lang(amountErrorMessages[error], {
          feeValue: formatMoney(fee, money),
          availableAmountValue: formatMoney(withdrawable, money),
        })
      : undefined;
  };
  // An empty field counts as 0, so with a fee of 20 the total starts at -20, and entering 500
  // turns it into 480. Big avoids the rounding errors of subtracting floating-point numbers.
  const total = fee === undefined ? undefined : new Big(amount ?? 0).minus(fee);
  // Only affects the colour of the total. With a fee of 20, an amount of 20 leaves 0 and is shown
  // as an error, as is an amount above the limit even if the total is positive.
  const isPayable = !!total?.gt(0) && !!withdrawable?.gte(amount ?? 0);
  return (
    <View style={styles.column}>
      <AmountField
        label={lang(commonMessages.withdrawalAmount)}
        currency={currency}
        value={amount}
        onChange={onChange}
        validators={[check]}
        disabled={fee === undefined || !withdrawable}
        startsFocused={startsFocused}
        testID="withdrawAmountInput"
      />
      <View style={styles.notes}>
        <View style={styles.available}>
          <Text testID="marginDisclaimer" size={TextSize.size14} weight={TextWeight.Bold}>
            {`${lang(message('withdrawal.amount.helper.header'))}: ${withdrawable ? formatShortMoney(withdrawable, money) : ''}`}
          </Text>
          {!withdrawable && <AmountAvailableBone />}
        </View>
        <Text size={TextSize.size12} variant={TextVariant.Secondary}>
          {lang(message(isAchInstant ? 'withdrawal.amount.helper.achText' : 'withdrawal.amount.helper.text'))}
        </Text>
      </View>
      {notice}
      <View>
        <View testID="feeAmountRow" style={styles.row}>
          <Text size={TextSize.size14}>{lang(commonMessages.withdrawalFees)}</Text>
          {fee === undefined ? (
            <AmountBone />
          ) : (
            <Text testID="feeAmount" size={TextSize.size14}>
              {formatMoney(fee, money)}
            </Text>
          )}
        </View>
        <Divider />
        <View testID="totalAmountRow" style={styles.row}>
          <Text size={TextSize.size14} weight={TextWeight.Bold}>
            {lang(commonMessages.totalAmount)}
          </Text>
          {total ? (
            <Text
              testID="totalAmountValue"
              size={TextSize.size14}
              weight={TextWeight.Bold}
              variant={isPayable ? TextVariant.Primary : TextVariant.Error}
            >
              {formatMoney(total, money)}
            </Text>
          ) : (
            <AmountBone />
          )}
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  column: { gap: 2 * GridBasis },
  notes: { gap: GridBasis / 2 },
  available: { flexDirection: 'row', alignItems: 'center', gap: GridBasis / 2 },
  row: { flexDirection: 'row', justifyContent: 'space-between', paddingVertical: 1.5 * GridBasis },
});
