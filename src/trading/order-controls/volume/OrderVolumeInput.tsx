/*
 * Lets the user type an order volume or change it with plus and minus buttons. The parent owns the
 * volume: typed values pass through `sanitizeVolumeInput` and steps through `applyVolumeDelta`
 * before they reach `onChange`. The state kept here only describes the current typing, namely
 * focus, a typed zero and a rejected character, and a step or a blur resets the last two. An
 * undefined volume puts the whole control into hint mode, which affects the placeholder, the
 * buttons and the margin text together.
 */
import { type Ref, useState } from 'react';
import { type TextInput } from 'react-native';
import {
  IconName,
  InputStatus,
  Text,
  TextAlign,
  TextSize,
  TextWeight,
  TooltipPlacement,
  useLocale,
  useTheme,
} from '~/design-system';
import { OrderInputRowShell } from '../input-row/OrderInputRowShell';
import { OrderInputStepperInputColumn } from '../input-row/OrderInputStepperInputColumn';
import { getOrderStepperIconColor, OrderInputStepperPressable } from '../input-row/OrderInputStepperPressable';
import { useInputRowFontScale } from '../input-row/useInputRowFontScale';
import { useOrderInputRowFocusRing } from '../input-row/useOrderInputRowFocusRing';
import { OrderVolumeInputMarginLabel } from './OrderVolumeInputMarginLabel';
import { type OrderPreviewMargin, OrderVolumeInputMarginSubLabel } from './OrderVolumeInputMarginSubLabel';
import { useHoldToRepeatStep } from './useHoldToRepeatStep';
import {
  applyVolumeDelta,
  getEffectiveStep,
  getHintFloorVolume,
  getStepperDisabledFlags,
  sanitizeVolumeInput,
} from './volumeSteps';

export type OrderVolumeInputProps = {
  ref?: Ref<TextInput>;
  /** If undefined, the minimum volume is shown as a placeholder. */
  value: number | undefined;
  /**
   * Receives `undefined` when the field is emptied, when zero is typed, and when minus is pressed
   * at the minimum.
   */
  onChange: (value: number | undefined) => void;
  /**
   * First volume that plus selects in an empty field. Typed volumes aren't raised to it, so with a
   * minimum of 0.1, a typed 0.05 is still reported and the parent has to validate it.
   */
  minVolume: number;
  /**
   * Limits typed volumes as well as steps. If it is below `minVolume`, plus is disabled.
   */
  maxVolume: number;
  /**
   * If this isn't positive, the minimum volume serves as the step, and if that isn't positive
   * either, 0.01.
   */
  volumeStep: number;
  precision: number;
  currency?: string;
  /**
   * Takes precedence over `limitsMessage`.
   */
  volumeValidationMessage?: string;
  /**
   * Shown after the field has rejected a character. Otherwise, users might not notice that the field contains 6 instead
   * of 60 lots.
   */
  limitsMessage?: string;
  orderPreviewMargin?: OrderPreviewMargin;
  onMarginRequiredPress?: () => void;
  disabled?: boolean;
  /**
   * If false, the row also switches to its compact layout.
   */
  showMarginRequired?: boolean;
  tooltipPlacement?: TooltipPlacement;
  testID?: string;
};

/** Order volume with plus and minus buttons, and the required margin below. */
export function OrderVolumeInput({
  ref,
  value,
  onChange,
  minVolume,
  maxVolume,
  volumeStep,
  precision,
  currency = '',
  volumeValidationMessage = '',
  limitsMessage = '',
  orderPreviewMargin,
  onMarginRequiredPress,
  disabled = false,
  showMarginRequired = true,
  tooltipPlacement = TooltipPlacement.Top,
  testID,
}: OrderVolumeInputProps) {
  const { lang, num } = useLocale();
  const { colors } = useTheme();
  const [isFocused, setIsFocused] = useState(false);
  // Zero isn't a valid volume, but the field keeps it while the user types. Otherwise, deleting the 5 from "0.5" would
  // clear the field, and typing 3 would result in 3 lots.
  const [hasTypedZero, setHasTypedZero] = useState(false);
  const [hasRejectedInput, setHasRejectedInput] = useState(false);
  // Both flags describe text that the user has typed, so they must not outlive a step or a blur.
  // If a typed zero were remembered, stepping up to the minimum and back down would show 0 instead
  // of the placeholder.
  const resetTypingState = () => {
    setHasTypedZero(false);
    setHasRejectedInput(false);
  };
  const message = volumeValidationMessage || (hasRejectedInput ? limitsMessage : '');

  const effectiveStep = getEffectiveStep(volumeStep, minVolume);
  // Depends on the reported volume, not on the visible text. While the field shows a typed "0.",
  // minus therefore stays disabled and the margin remains a hint.
  const isHint = value === undefined;
  const { minusDisabled, plusDisabled } = getStepperDisabledFlags({ disabled, value, minVolume, maxVolume, isHint });
  const { onPressInStep, onPressOutStep, onPressStep } = useHoldToRepeatStep((deltaSign) => {
    // Moves to a multiple of the step instead of just adding it. For example, plus at 1.23 with a
    // step of 0.1 gives 1.3, not 1.33.
    const { mutate, next } = applyVolumeDelta({
      disabled,
      deltaSign,
      value,
      effectiveStep,
      minVolume,
      maxVolume,
      precision,
    });
    resetTypingState();
    // Tests `mutate` because `next` can legitimately be undefined: minus at the minimum clears the
    // field.
    if (mutate) onChange(next);
    // Ends a hold once a step has no effect. When minus is held at the minimum, the first step
    // clears the field and returns true, and the next one finds no volume and returns false. At
    // the maximum, `next` equals `value`.
    return mutate && next !== value;
  });
  const name = lang('volume');
  const maxFontScale = useInputRowFontScale();
  const focusRingStyle = useOrderInputRowFocusRing({
    disabled,
    hasValidationError: message !== '',
    isInputFocused: isFocused,
  });

  return (
    <OrderInputRowShell
      compactLayout={!showMarginRequired}
      focusRingStyle={focusRingStyle}
      tooltipContent={message}
      tooltipPlacement={tooltipPlacement}
      tooltipActive={message !== ''}
      label={
        <>
          <Text
            size={TextSize.size16}
            weight={TextWeight.SemiBold}
            align={TextAlign.Center}
            maxFontSizeMultiplier={maxFontScale}
          >
            {name}
          </Text>
          {showMarginRequired && <OrderVolumeInputMarginLabel onPress={onMarginRequiredPress} />}
        </>
      }
      stepperRow={
        <>
          <OrderInputStepperPressable
            aria-label={lang('decrease_value', { name })}
            disabled={minusDisabled}
            iconName={IconName.Minus}
            iconColor={getOrderStepperIconColor(colors, minusDisabled)}
            onPress={onPressStep(-1)}
            onPressIn={onPressInStep(-1)}
            onPressOut={onPressOutStep}
          />
          <OrderInputStepperInputColumn
            ref={ref}
            aria-label={name}
            value={value ?? (hasTypedZero ? 0 : undefined)}
            onChange={(typed) => {
              // When "0.5" becomes "0.", `typed` is 0 and the parent receives `undefined`. This
              // flag then makes the field's value 0 instead of empty. Any other edit clears it.
              setHasTypedZero(typed === 0);
              // Hides the message when the user deletes a digit, or when a second separator shows that the first one
              // groups thousands. For example, "15.678" has too many decimals, but "15.678," means 15678. Otherwise,
              // the message stays visible, because typing more digits doesn't fix the value.
              if (!typed || (value !== undefined && (typed < value || typed >= 100 * value)))
                setHasRejectedInput(false);
              // Runs after the comparison above, which needs the volume from before this edit.
              onChange(sanitizeVolumeInput(typed, maxVolume, precision));
            }}
            onInvalidEdit={() => setHasRejectedInput(true)}
            onFocus={() => setIsFocused(true)}
            onBlur={() => {
              // Dropping a typed zero here brings the placeholder back when the user leaves the
              // field without entering a volume.
              setIsFocused(false);
              resetTypingState();
            }}
            precision={precision}
            max={maxVolume}
            placeholder={lang('min_x_label', {
              minimumTradeSize: num(getHintFloorVolume(minVolume, effectiveStep), precision),
            })}
            status={disabled ? InputStatus.Disabled : undefined}
            testID={testID}
            footer={
              showMarginRequired && (
                <OrderVolumeInputMarginSubLabel
                  onPress={onMarginRequiredPress}
                  isHint={isHint}
                  currency={currency}
                  orderPreviewMargin={orderPreviewMargin}
                />
              )
            }
          />
          <OrderInputStepperPressable
            aria-label={lang('increase_value', { name })}
            disabled={plusDisabled}
            iconName={IconName.Plus}
            iconColor={getOrderStepperIconColor(colors, plusDisabled)}
            onPress={onPressStep(1)}
            onPressIn={onPressInStep(1)}
            onPressOut={onPressOutStep}
          />
        </>
      }
    />
  );
}
