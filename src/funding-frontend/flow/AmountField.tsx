import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import {
  GridBasis,
  Input,
  InputSize,
  InputStatus,
  InputType,
  InputValueAligment,
  InputVariant,
  Text,
  TextSize,
  TextVariant,
  TextWeight,
} from '~/design-system/funding';
import { formatMoney, getCurrencyDecimals } from '~/page-kit';
import { type AmountValidator, findAmountError } from './amountValidation';

export type AmountFieldProps = {
  label: string;
  currency: string;
  value?: number;
  /** Called with the new amount, or with undefined when the field is cleared. */
  onChange: (amount?: number) => void;
  /** Functions that validate the amount. Only the first error message is shown. */
  validators: readonly AmountValidator[];
  disabled?: boolean;
  /** Whether to focus the field on mount. */
  startsFocused?: boolean;
  /** Replaces the currency code at the end of the field. */
  slotRight?: ReactNode;
  testID?: string;
};

/** Amount field. Errors are shown only once an amount has been entered. */
export function AmountField({
  label,
  currency,
  value,
  onChange,
  validators,
  disabled = false,
  startsFocused = false,
  slotRight,
  testID,
}: AmountFieldProps) {
  const { locale } = useLocale();
  const [hasChanged, setHasChanged] = useState(false);
  const error = hasChanged || value !== undefined ? findAmountError(validators, value) : undefined;
  return (
    <View style={styles.field}>
      <Text size={TextSize.size14} weight={TextWeight.Medium} variant={TextVariant.Secondary}>
        {label}
      </Text>
      <Input
        type={InputType.Currency}
        variant={InputVariant.SecondaryBordered}
        valueAligment={InputValueAligment.Left}
        aria-label={label}
        size={InputSize.Large}
        currencyCode={currency}
        showCurrencyCode={!slotRight}
        placeholder={formatMoney(0, { currencyCode: currency, locale })}
        precision={getCurrencyDecimals(currency)}
        showTrailingZeros
        min={0}
        value={value}
        onChange={(amount) => {
          setHasChanged(true);
          onChange(amount);
        }}
        status={error ? InputStatus.Invalid : undefined}
        supportingText={error}
        disabled={disabled}
        {...{ autoFocus: startsFocused }}
        slotRight={slotRight}
        testID={testID}
      />
    </View>
  );
}

const styles = StyleSheet.create({ field: { gap: GridBasis } });
