import { useEffect, useId, useState, type ReactNode, type Ref } from 'react';
import { Platform, StyleSheet, TextInput, type TextInputProps, type TextStyle } from 'react-native';
import { moveFocus } from '~/platform/focus';
import { Icon } from '../../foundations/icons/Icon';
import { useTheme } from '../../foundations/theme/useTheme';
import { InputRoundCorners, InputSize, InputStatus, InputType, InputValueAligment, InputVariant } from './enumerations';
import { FocusWrapper, InputWrapper, SlotLeft, SlotRight, Wrapper } from './inputFrame';
import { getInputAppearance, inputTextSizes } from './inputAppearance';
import { getFieldAriaProps, SupportingText } from './SupportingText';
import { useStableCaretPosition } from './useStableCaretPosition';

type TextFieldProps = Pick<
  TextInputProps,
  | 'autoComplete'
  | 'autoFocus'
  | 'keyboardType'
  | 'maxFontSizeMultiplier'
  | 'maxLength'
  | 'onKeyPress'
  | 'onSubmitEditing'
  | 'placeholder'
  | 'pointerEvents'
  | 'secureTextEntry'
  | 'selection'
  | 'testID'
>;

export interface InputBaseProps extends TextFieldProps {
  /** Accessible name, usually the visible label. */
  'aria-label': string;
  /** If the type is `Select`, the text is read-only. */
  type?: InputType;
  /** A string is displayed in the text input. Any other content replaces the input. */
  value?: ReactNode;
  onChange?: (text: string) => void;
  onFocus?: () => void;
  onBlur?: () => void;
  /** Shows or hides the focus ring when changed, without moving focus. */
  isFocused?: boolean;
  size?: InputSize;
  status?: InputStatus;
  variant?: InputVariant;
  roundCorners?: InputRoundCorners;
  valueAligment?: InputValueAligment;
  supportingText?: string;
  /** Whether to display the status icon. */
  validationIcon?: boolean;
  slotLeft?: ReactNode;
  slotRight?: ReactNode;
  /** Sets the font size to 18 px, regardless of `size`. */
  nativeZoomFont?: boolean;
  /** Moves the padding into the text input, so that the input fills the whole frame. */
  useInnerPadding?: boolean;
  removeInputOutline?: boolean;
  /** Extra padding above the text, in pixels. Enlarges the hit area, because a single line is hard to tap. */
  topTouchPadding?: number;
  /** Sizes the field to the height of its content. */
  useIntrinsicSize?: boolean;
  disableFocusRing?: boolean;
  ref?: Ref<TextInput>;
}

/** Base for all single-line inputs, with a status border, a focus ring, slots at both ends and supporting text. */
export function InputBase({
  'aria-label': label,
  type,
  value,
  onChange,
  onFocus,
  onBlur,
  isFocused,
  size = InputSize.Medium,
  status = InputStatus.Default,
  variant = InputVariant.Primary,
  roundCorners = InputRoundCorners.All,
  valueAligment = InputValueAligment.Left,
  supportingText,
  validationIcon = true,
  slotLeft,
  slotRight,
  nativeZoomFont = false,
  useInnerPadding = false,
  removeInputOutline = true,
  topTouchPadding,
  useIntrinsicSize = false,
  disableFocusRing = false,
  pointerEvents,
  ref,
  ...field
}: InputBaseProps) {
  const theme = useTheme();
  const supportingTextId = useId();
  const [hasFocus, setHasFocus] = useState(isFocused ?? false);
  const [controlledFocus, setControlledFocus] = useState(isFocused);
  if (isFocused !== controlledFocus) {
    setControlledFocus(isFocused);
    if (isFocused !== undefined) setHasFocus(isFocused);
  }

  // `autoFocus` has already focused the field. This call prevents the surrounding screen from moving focus elsewhere.
  const { autoFocus } = field;
  useEffect(() => {
    if (autoFocus) moveFocus();
  }, [autoFocus]);

  const text = typeof value === 'string' ? value : '';
  const caret = useStableCaretPosition(text);
  const appearance = getInputAppearance(theme, { status, variant, isFocused: hasFocus, disableFocusRing });
  const isDisabled = status === InputStatus.Disabled;
  const box = { size: useIntrinsicSize ? undefined : size, roundCorners };
  const statusIcon = validationIcon && appearance.icon && <Icon name={appearance.icon} color={appearance.border} />;
  const fieldStyle: TextStyle = {
    color: appearance.text,
    textAlign: valueAligment,
    fontSize: nativeZoomFont ? 18 : Number(inputTextSizes[size]),
    fontWeight: status === InputStatus.Active ? '500' : '400',
    pointerEvents,
  };

  return (
    <Wrapper>
      <InputWrapper {...box} fill={appearance.fill} border={appearance.border}>
        <FocusWrapper {...box} border={appearance.innerBorder} isPadded={!useIntrinsicSize && !useInnerPadding}>
          {!!slotLeft && <SlotLeft>{slotLeft}</SlotLeft>}
          {valueAligment === InputValueAligment.Right && statusIcon}
          {typeof value === 'string' || value === undefined || value === null ? (
            <TextInput
              {...field}
              {...caret}
              {...getFieldAriaProps(status, supportingText && supportingTextId)}
              ref={ref}
              aria-label={label}
              value={text}
              // On phones, submitting closes the keyboard. In browsers, it would only blur the field.
              blurOnSubmit={Platform.OS !== 'web'}
              onChangeText={onChange}
              onFocus={(event) => {
                caret.onFocus?.(event);
                setHasFocus(true);
                onFocus?.();
              }}
              onBlur={() => {
                setHasFocus(false);
                onBlur?.();
              }}
              editable={!isDisabled && status !== InputStatus.Readonly && type !== InputType.Select}
              autoCapitalize="none"
              autoCorrect={false}
              underlineColorAndroid="transparent"
              placeholderTextColor={theme.colors.fontSecondary}
              style={[
                styles.field,
                styles.truncatedField,
                fieldStyle,
                !useIntrinsicSize && styles.fullHeightField,
                useInnerPadding && !useIntrinsicSize && styles.paddedField,
                removeInputOutline && styles.fieldWithoutOutline,
                topTouchPadding !== undefined && { paddingTop: topTouchPadding },
                isDisabled ? cursorStyles.disabled : cursorStyles.enabled,
              ]}
            />
          ) : (
            value
          )}
          {valueAligment === InputValueAligment.Left && statusIcon}
          {!!slotRight && <SlotRight>{slotRight}</SlotRight>}
        </FocusWrapper>
      </InputWrapper>
      {!!supportingText && (
        <SupportingText id={supportingTextId} status={status}>
          {supportingText}
        </SupportingText>
      )}
    </Wrapper>
  );
}

const styles = StyleSheet.create({
  field: { flex: 1, width: '100%', minWidth: 0, padding: 0, borderWidth: 0, fontFamily: 'System' },
  /** Truncates long text, including the placeholder. */
  truncatedField: Platform.select({ web: { textOverflow: 'ellipsis' } as object, default: {} }),
  /** Fills the frame's height, so that pressing anywhere inside the frame focuses the field. */
  fullHeightField: Platform.select({ android: { height: 45 }, default: { alignSelf: 'stretch' } }),
  paddedField: { paddingVertical: 8, paddingHorizontal: 12 },
  fieldWithoutOutline: Platform.select({ web: { outlineStyle: 'none' } as object, default: {} }),
});

const cursorStyles = StyleSheet.create({
  enabled: { cursor: 'pointer' },
  disabled: Platform.select({ web: { cursor: 'not-allowed' } as object, default: {} }),
});
