/*
 * Renders the amount field of the transfer form with its limit, error message and disclaimer, and
 * reports usable amounts to the reducer. Typing takes two paths: `onType` updates the parent's
 * `typed` at once, so the field follows each keystroke, while a debounced copy in local state is
 * validated and then dispatched by an effect. Error messages and submitted amounts therefore lag
 * behind the text by the debounce time.
 */
import { type Dispatch, useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import {
  getCurrencyFormatDetails,
  GridBasis,
  type Locale,
  Spinner,
  SpinnerSize,
  Text,
  TextSize,
  TextVariant,
  TextWeight,
} from '~/design-system/funding';
import { AmountAvailableBone, formatMoney, formatShortMoney, useDebouncedCallback } from '~/page-kit';
import { type FundingTradingAccount } from '../../core/accounts/FundingTradingAccount';
import { DEFAULT_INPUT_DEBOUNCE_TIME } from '../../core/settings/constants';
import { AmountField } from '../../flow/AmountField';
import { message } from '../../translations';
import { parseAmount } from '../../withdrawal/rules/availableAmount';
import { getMinimumTransferAmount, getTransferableAmount, validateTransferAmount } from './transferRules';
import { TransferAction, type TransferStateAction } from './transferState';

type Props = {
  /** Called with an action that contains the debounced amount, or null if the amount is missing or invalid. */
  dispatch: Dispatch<TransferStateAction>;
  account: FundingTradingAccount;
  destinationCurrencyCode: string;
  /** Amount shown in the field. */
  typed?: number;
  onType: (amount?: number) => void;
  showSpinner: boolean;
  /** Whether the converted amount would be below the minimum. */
  conversionNotPossible: boolean;
  disabled: boolean;
};

const amountErrorMessages = {
  notAvailable: message('transfer.amount.error.notAvailable'),
  incorrect: message('transfer.amount.error.incorrect'),
};

/** Amount field that shows the maximum transferable amount. */
export function TransferAmount({
  dispatch,
  account,
  destinationCurrencyCode,
  typed,
  onType,
  showSpinner,
  conversionNotPossible,
  disabled,
}: Props) {
  const { lang, locale } = useLocale();
  const { currency } = account;
  const money = { currencyCode: currency, locale, showCurrencySign: true };
  const available = getTransferableAmount(account);
  // Takes `typed` as its initial value only, so later changes of the prop don't reach it. The
  // parent sets the source account as the `key` to start again with a fresh copy.
  const [debouncedAmount, setDebouncedAmount] = useState(typed);
  const error = validateTransferAmount(debouncedAmount, available);
  const updateDebouncedAmount = useDebouncedCallback(setDebouncedAmount, DEFAULT_INPUT_DEBOUNCE_TIME);

  // Submits the amount only if it passed validation. `|| null` also turns undefined and 0 into
  // null: 50 without an error is sent as 50, but 50 with the error `notAvailable` is sent as null.
  // As an effect event, it reads the latest values without becoming a dependency of the effect.
  const submit = useEffectEvent(() =>
    dispatch({ type: TransferAction.SUBMIT_AMOUNT, payload: (!error && debouncedAmount) || null }),
  );
  // Also runs on mount, so a new instance reports its initial amount right away. `error` is a
  // dependency because a change in the available amount can make the same number valid or invalid
  // without any typing.
  useEffect(() => submit(), [debouncedAmount, error]);

  const getErrorMessage = () => {
    // Validation errors take precedence, so the conversion minimum is mentioned only if the amount
    // itself is acceptable.
    if (error) return lang(amountErrorMessages[error], { availableAmountValue: formatMoney(available ?? 0, money) });
    if (!conversionNotPossible) return undefined;
    // The minimum applies to the converted amount, so the destination currency overrides the one
    // from `money`. The code is shown because the field itself displays the source currency.
    const amount = formatMoney(getMinimumTransferAmount(destinationCurrencyCode), {
      ...money,
      currencyCode: destinationCurrencyCode,
      showCurrencyCode: true,
    });
    return lang(message('transfer.amount.error.conversionNotPossible'), { amount });
  };
  // True only for an amount above zero. If `parseAmount` yields nothing, `?.` gives undefined and
  // `!!` makes it false, which selects the disclaimer without the ACH part.
  const hasPendingAdvance = !!parseAmount(account.ach_advances_pending)?.gt(0);
  // `getErrorMessage` takes no argument: it judges the debounced amount, not the value currently
  // in the field. A placeholder stands in for the limit until `available` has a value.
  return (
    <View style={styles.column}>
      <AmountField
        label={lang(message('transfer.amount'))}
        currency={currency}
        value={typed}
        onChange={(amount) => {
          onType(amount);
          updateDebouncedAmount(amount);
        }}
        validators={[getErrorMessage]}
        disabled={disabled}
        startsFocused
        slotRight={<CurrencySlot currencyCode={currency} locale={locale} showSpinner={showSpinner} />}
        testID="transferAmountInput"
      />
      <View style={styles.available}>
        <Text testID="marginDisclaimer" size={TextSize.size12} weight={TextWeight.Bold} numberOfLines={1}>
          {lang(message('transfer.amount.helper.header'), {
            amount: available ? formatShortMoney(available, money) : '',
          })}
        </Text>
        {!available && <AmountAvailableBone />}
      </View>
      <Text size={TextSize.size12} variant={TextVariant.Secondary}>
        {lang(
          message(
            hasPendingAdvance
              ? 'transfer.disclaimer.ensureNoMarginCallWithACHPending'
              : 'transfer.disclaimer.ensureNoMarginCall',
          ),
        )}
      </Text>
    </View>
  );
}

type SlotProps = { currencyCode: string; locale: Locale; showSpinner: boolean };

/**
 * The spinner sits beside the currency code, so the code stays visible while a quote loads.
 */
const CurrencySlot = ({ currencyCode, locale, showSpinner }: SlotProps) => (
  <View style={styles.slot}>
    {showSpinner && (
      <View style={styles.spinner}>
        <Spinner size={SpinnerSize.Small} />
      </View>
    )}
    <Text variant={TextVariant.Secondary} weight={TextWeight.Bold}>
      {getCurrencyFormatDetails(currencyCode, locale).currencyCode}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  column: { gap: GridBasis, marginTop: GridBasis },
  available: { flexDirection: 'row', alignItems: 'center', gap: GridBasis / 2 },
  slot: { flexDirection: 'row', alignItems: 'center', marginLeft: GridBasis },
  spinner: { marginHorizontal: 3 * GridBasis },
});
