/*
 * Shows a labelled row in which a price can be typed and, depending on the props, stepped by one
 * pip or refreshed. The parent owns the price: typing and stepping both go out through `onChange`,
 * and the next step starts from the `value` that comes back. A parent that ignores `onChange`
 * therefore gets the same step again and again. The row itself only stores whether the field has
 * focus, which it passes on for the focus ring. While a stepper is held, `useHoldToRepeatStep`
 * repeats the step until it reports that the price no longer changes.
 */
import { type Ref, useState } from 'react';
import { StyleSheet, type TextInput, View } from 'react-native';
import {
  IconName,
  OrderDirection,
  Text,
  TextAlign,
  TextSize,
  TextWeight,
  TooltipPlacement,
  useLocale,
  useTheme,
} from '~/design-system';
import { calculateAddPipsToPrice } from '../../data/calculations/pips';
import { OrderInputRowShell } from '../input-row/OrderInputRowShell';
import { OrderInputStepperInputColumn } from '../input-row/OrderInputStepperInputColumn';
import { getOrderStepperIconColor, OrderInputStepperPressable } from '../input-row/OrderInputStepperPressable';
import { useInputRowFontScale } from '../input-row/useInputRowFontScale';
import { useOrderInputRowFocusRing } from '../input-row/useOrderInputRowFocusRing';
import { RefreshButton } from '../RefreshButton';
import { useHoldToRepeatStep } from '../volume/useHoldToRepeatStep';
import { type OrderPriceNumericInputProps } from './OrderPriceNumericInput';
import { MAX_PRICE } from './maxPrice';

type Props = OrderPriceNumericInputProps & {
  ref?: Ref<TextInput>;
  compactLayout?: boolean;
  /** Whether to show plus and minus buttons instead of the refresh button. */
  usePriceSteppers?: boolean;
  /** Exponent of the price step. For example, -4 changes the price by 0.0001. */
  pipLocation?: number;
  /** Only used together with `usePriceSteppers`. */
  pricePlaceholderText?: string;
  /** Price from which the plus and minus buttons start if the field is empty. */
  initialEntryPrice?: number;
  testID?: string;
};

/**
 * Turns NaN and infinite prices into `undefined`, so they count as an empty field. Zero is kept.
 */
const toFinitePrice = (price: number | undefined) => (Number.isFinite(price) ? price : undefined);

/** Ticket row for a pending order's entry price. */
export function OrderPriceInput({
  ref,
  value,
  precision = 2,
  onChange,
  message = '',
  onRefreshButtonPress,
  orderDirection = OrderDirection.None,
  tooltipPlacement = TooltipPlacement.Bottom,
  showTrailingZeros = false,
  onBlur,
  compactLayout = false,
  usePriceSteppers = false,
  pipLocation = 0,
  pricePlaceholderText,
  initialEntryPrice,
  testID,
}: Props) {
  const { lang } = useLocale();
  const { colors } = useTheme();
  const [isFocused, setIsFocused] = useState(false);

  const price = toFinitePrice(value);
  // `??` keeps a typed 0 as the starting point. With `||`, pressing plus at 0 would jump to the
  // initial price.
  const startPrice = price ?? toFinitePrice(initialEntryPrice);
  // Without a typed or an initial price there is nothing to step from, so both buttons are
  // disabled.
  const isDisabled = startPrice === undefined;
  const { onPressInStep, onPressOutStep, onPressStep } = useHoldToRepeatStep((sign) => {
    // Returning false ends a running hold. The check also narrows `startPrice` to a number for the
    // lines below.
    if (isDisabled) return false;
    // Keeps the result between 0 and `MAX_PRICE`. For example, one pip of 0.0001 below 0.00005
    // gives 0.
    const next = Math.min(Math.max(calculateAddPipsToPrice(startPrice, pipLocation, sign), 0), MAX_PRICE);
    onChange(next);
    // Compares with `price` instead of `startPrice`, so the first step from an empty field counts
    // as a change. At 0, another minus step gives 0 again, which returns false and stops the
    // repetition.
    return next !== price;
  });

  // Labels the row and the field, and is also inserted into the button labels, as in "Increase
  // Price".
  const name = lang('price');
  const maxFontScale = useInputRowFontScale();
  const renderStepper = (sign: 1 | -1) => (
    <OrderInputStepperPressable
      aria-label={lang(sign > 0 ? 'increase_value' : 'decrease_value', { name })}
      disabled={isDisabled}
      iconName={sign > 0 ? IconName.Plus : IconName.Minus}
      iconColor={getOrderStepperIconColor(colors, isDisabled)}
      onPress={onPressStep(sign)}
      onPressIn={onPressInStep(sign)}
      onPressOut={onPressOutStep}
    />
  );
  // The ring learns about an error regardless of focus, and the tooltip below is likewise active
  // whenever there is a message.
  const focusRingStyle = useOrderInputRowFocusRing({ hasValidationError: message !== '', isInputFocused: isFocused });

  return (
    <OrderInputRowShell
      compactLayout={compactLayout}
      focusRingStyle={focusRingStyle}
      tooltipContent={message}
      tooltipPlacement={tooltipPlacement}
      tooltipActive={message !== ''}
      label={
        <Text
          size={TextSize.size16}
          weight={TextWeight.SemiBold}
          align={TextAlign.Center}
          maxFontSizeMultiplier={maxFontScale}
        >
          {name}
        </Text>
      }
      stepperRow={
        <>
          {usePriceSteppers && renderStepper(-1)}
          {!usePriceSteppers && orderDirection !== OrderDirection.None && (
            <View style={styles.refresh}>
              <RefreshButton labelKey="market_price" onPress={onRefreshButtonPress} />
            </View>
          )}
          <OrderInputStepperInputColumn
            ref={ref}
            aria-label={name}
            value={value}
            onChange={onChange}
            onFocus={() => setIsFocused(true)}
            onBlur={() => {
              // This handler occupies the field's `onBlur`, so it has to call the one from the
              // props itself.
              setIsFocused(false);
              onBlur?.();
            }}
            precision={precision}
            max={MAX_PRICE}
            placeholder={usePriceSteppers && price === undefined ? pricePlaceholderText : undefined}
            showTrailingZeros={showTrailingZeros}
            testID={testID}
          />
          {usePriceSteppers && renderStepper(1)}
        </>
      }
    />
  );
}

/**
 * Reserves at least 44 by 44 points for the refresh button and centres it there, even if the
 * button is smaller.
 */
const styles = StyleSheet.create({
  refresh: { minWidth: 44, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
});
