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
  /** What the field asks for, as its label says. */
  'aria-label': string;
  /** The text of a select can't be edited. */
  type?: InputType;
  /** A text is edited; anything else is drawn in the text's place. */
  value?: ReactNode;
  onChange?: (text: string) => void;
  onFocus?: () => void;
  onBlur?: () => void;
  /** Shows or hides the focus ring whenever it changes; the real focus stays where it is. */
  isFocused?: boolean;
  size?: InputSize;
  status?: InputStatus;
  variant?: InputVariant;
  roundCorners?: InputRoundCorners;
  valueAligment?: InputValueAligment;
  /** A line under the field. */
  supportingText?: string;
  /** Whether an icon tells the status. */
  validationIcon?: boolean;
  slotLeft?: ReactNode;
  slotRight?: ReactNode;
  /** A text of 18 px whatever the size. */
  nativeZoomFont?: boolean;
  /** The whole inside of the frame belongs to the text field. */
  useInnerPadding?: boolean;
  removeInputOutline?: boolean;
  /** So many pixels above the text belong to the field, too: a finger needs more room than a line. */
  topTouchPadding?: number;
  /** As high as its content. */
  useIntrinsicSize?: boolean;
  disableFocusRing?: boolean;
  ref?: Ref<TextInput>;
}

/** The frame of every single-line field: status border, focus ring, slots at both ends and a supporting text. */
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

  // It has the focus already, and the screen around it shouldn't take that away.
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
              // On a phone it puts the keyboard away; in a browser the focus would be lost to the page.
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
  /** What doesn't fit, a long hint too, is cut with dots. */
  truncatedField: Platform.select({ web: { textOverflow: 'ellipsis' } as object, default: {} }),
  /** A press anywhere between the borders reaches the text. */
  fullHeightField: Platform.select({ android: { height: 45 }, default: { alignSelf: 'stretch' } }),
  paddedField: { paddingVertical: 8, paddingHorizontal: 12 },
  fieldWithoutOutline: Platform.select({ web: { outlineStyle: 'none' } as object, default: {} }),
});

const cursorStyles = StyleSheet.create({
  enabled: { cursor: 'pointer' },
  disabled: Platform.select({ web: { cursor: 'not-allowed' } as object, default: {} }),
});
