import { useId, useState, type ReactNode, type Ref } from 'react';
import { Platform, StyleSheet, TextInput, View, type TextInputProps, type TextStyle } from 'react-native';
import { Icon } from '../../foundations/icons/Icon';
import { useTheme } from '../../foundations/theme/useTheme';
import { InputRoundCorners, InputSize, InputStatus, InputValueAligment, InputVariant } from './enumerations';
import { corners, inputLook, textSizes } from './inputLook';
import { describeField, SupportingText } from './SupportingText';
import { useCaret } from './useCaret';

type FieldProps = Pick<
  TextInputProps,
  | 'autoComplete'
  | 'autoFocus'
  | 'keyboardType'
  | 'maxLength'
  | 'onKeyPress'
  | 'onSubmitEditing'
  | 'placeholder'
  | 'pointerEvents'
  | 'secureTextEntry'
  | 'selection'
  | 'testID'
>;

export interface InputBaseProps extends FieldProps {
  /** What the field asks for, as its label says. */
  'aria-label': string;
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
  /** As high as its content. */
  useIntrinsicSize?: boolean;
  disableFocusRing?: boolean;
  ref?: Ref<TextInput>;
}

const SUPPORTING_TEXT_HEIGHT = 19;

/** The frame of every single-line field: status border, focus ring, slots at both ends and a supporting text. */
export function InputBase({
  'aria-label': label,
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
  useIntrinsicSize = false,
  disableFocusRing = false,
  pointerEvents,
  ref,
  ...field
}: InputBaseProps) {
  const theme = useTheme();
  const supportingTextId = useId();
  const [hasFocus, setHasFocus] = useState(isFocused ?? false);
  const [imposedFocus, setImposedFocus] = useState(isFocused);
  if (isFocused !== imposedFocus) {
    setImposedFocus(isFocused);
    if (isFocused !== undefined) setHasFocus(isFocused);
  }

  const text = typeof value === 'string' ? value : '';
  const caret = useCaret(text);
  const look = inputLook(theme, { status, variant, isFocused: hasFocus, disableFocusRing });
  const isDisabled = status === InputStatus.Disabled;
  const corner = corners[roundCorners] ?? corners[InputRoundCorners.All];
  const statusIcon = validationIcon && look.icon && <Icon name={look.icon} color={look.border} />;
  const fieldStyle: TextStyle = {
    color: look.text,
    textAlign: valueAligment,
    fontSize: nativeZoomFont ? 18 : Number(textSizes[size]),
    fontWeight: status === InputStatus.Active ? '500' : '400',
    pointerEvents,
  };

  return (
    <View
      style={[styles.wrapper, !useIntrinsicSize && { height: supportingText ? size + SUPPORTING_TEXT_HEIGHT : size }]}
    >
      <View
        style={[
          styles.box,
          corner,
          !useIntrinsicSize && { height: size },
          { backgroundColor: look.fill, borderColor: look.border },
        ]}
      >
        <View
          style={[
            styles.box,
            corner,
            !useIntrinsicSize && { height: size - 2 },
            !useIntrinsicSize && !useInnerPadding && { paddingHorizontal: size === InputSize.Small ? 8 : 12 },
            { borderColor: look.innerBorder },
          ]}
        >
          {slotLeft && <View style={styles.slotLeft}>{slotLeft}</View>}
          {valueAligment === InputValueAligment.Right && statusIcon}
          {typeof value === 'string' || value === undefined || value === null ? (
            <TextInput
              {...field}
              {...caret}
              {...describeField(status, supportingText && supportingTextId)}
              ref={ref}
              aria-label={label}
              value={text}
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
              editable={!isDisabled && status !== InputStatus.Readonly}
              autoCapitalize="none"
              autoCorrect={false}
              underlineColorAndroid="transparent"
              placeholderTextColor={theme.colors.fontSecondary}
              style={[
                styles.field,
                fieldStyle,
                !useIntrinsicSize && styles.fixedField,
                useInnerPadding && !useIntrinsicSize && styles.paddedField,
                removeInputOutline && styles.bareField,
                isDisabled ? cursors.disabled : cursors.enabled,
              ]}
            />
          ) : (
            value
          )}
          {valueAligment === InputValueAligment.Left && statusIcon}
          {slotRight && <View style={styles.slotRight}>{slotRight}</View>}
        </View>
      </View>
      {!!supportingText && (
        <SupportingText id={supportingTextId} status={status}>
          {supportingText}
        </SupportingText>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  wrapper: { position: 'relative', justifyContent: 'space-between' },
  box: { width: '100%', flexDirection: 'row', alignItems: 'center', overflow: 'hidden', borderWidth: 1 },
  field: { flex: 1, width: '100%', minWidth: 0, padding: 0, borderWidth: 0, fontFamily: 'System' },
  fixedField: Platform.select({ android: { height: 45 }, default: {} }),
  paddedField: { paddingVertical: 8, paddingHorizontal: 12 },
  bareField: Platform.select({ web: { outlineStyle: 'none' } as object, default: {} }),
  slotLeft: { flexDirection: 'row', alignItems: 'center', paddingRight: 4 },
  slotRight: { flexDirection: 'row', alignItems: 'center', paddingLeft: 4 },
});

const cursors = StyleSheet.create({
  enabled: { cursor: 'pointer' },
  disabled: Platform.select({ web: { cursor: 'not-allowed' } as object, default: {} }),
});
