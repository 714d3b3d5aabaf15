import { useRef, useState } from 'react';
import { Platform, type KeyboardTypeOptions, type TextInputKeyPressEvent } from 'react-native';
import { useLocale } from '../../foundations/locale/useLocale';
import { InputStatus, InputStep, InputValueAligment } from './enumerations';
import { InputBase, type InputBaseProps } from './InputBase';
import {
  formatNumberForEditing,
  localizeValue,
  parseNumberEdit,
  parsePlainNumber,
  stepText,
  toPlainNumberText,
  type TypedNumber,
} from './numberInputText';

export interface InputNumberProps extends Omit<InputBaseProps, 'value' | 'onChange' | 'selection' | 'keyboardType'> {
  value?: number | null;
  /** Called with undefined if the field doesn't contain a number. */
  onChange?: (value: number | undefined) => void;
  /** Called when an edit is rejected. The field then doesn't contain what the user typed. */
  onInvalidEdit?: () => void;
  /** Amount that the arrow keys add or subtract. */
  step?: number;
  /** Maximum number of fractional digits. */
  precision?: number;
  min?: number;
  max?: number;
  showTrailingZeros?: boolean;
}

const isPhone = Platform.OS !== 'web';

/**
 * Shows plain digits while focused, and otherwise the number formatted for the locale. Rejects edits that don't result
 * in a number within the range and precision.
 */
export function InputNumber({
  value,
  onChange,
  onInvalidEdit,
  step,
  precision = 2,
  min = -Infinity,
  max = Infinity,
  showTrailingZeros = false,
  onFocus,
  onBlur,
  onKeyPress,
  valueAligment = InputValueAligment.Right,
  nativeZoomFont = isPhone,
  ...rest
}: InputNumberProps) {
  const { locale } = useLocale();
  const rules = { locale, precision, min, max };
  const [isEditing, setIsEditing] = useState(false);
  const lastKey = useRef<string>(undefined);
  const typedNumber = useRef<TypedNumber>(undefined);
  /** Whether the last keystrokes aren't part of `text` yet, because more digits may still complete a valid number. */
  const hasUnparsedKeys = useRef(false);

  // Replace the text only if `value` is a different number. Otherwise, "1." would become "1" during typing.
  const [text, setText] = useState(toPlainNumberText(value));
  const [lastValue, setLastValue] = useState(value);
  if (!Object.is(value, lastValue)) {
    setLastValue(value);
    if (toPlainNumberText(value) !== toPlainNumberText(parsePlainNumber(text))) setText(toPlainNumberText(value));
  }

  const applyEdit = (next: string | undefined) => {
    if (next === undefined) {
      onInvalidEdit?.();
      return;
    }
    setText(next);
    if (parsePlainNumber(next) !== parsePlainNumber(text)) onChange?.(parsePlainNumber(next));
  };
  const handleChange = (editedText: string) => {
    const previous =
      typedNumber.current?.plain === text
        ? typedNumber.current
        : { plain: text, typedText: formatNumberForEditing(text, rules) };
    const { plain, typedText, isIncomplete = false } = parseNumberEdit(editedText, lastKey.current, previous, rules);
    lastKey.current = undefined;
    hasUnparsedKeys.current = plain === undefined && isIncomplete;
    typedNumber.current = typedText === undefined ? undefined : { plain: plain ?? text, typedText };
    if (!hasUnparsedKeys.current) applyEdit(plain);
  };
  const handleKeyPress = (event: TextInputKeyPressEvent) => {
    onKeyPress?.(event);
    const { key } = event.nativeEvent;
    lastKey.current = key;
    const isNotEditable = rest.status === InputStatus.Disabled || rest.status === InputStatus.Readonly;
    if (!step || isNotEditable || (key !== InputStep.Up && key !== InputStep.Down)) return;

    event.preventDefault(); // keeps the caret in place
    applyEdit(stepText(text, key === InputStep.Up ? step : -step, rules));
  };

  return (
    <InputBase
      {...rest}
      value={
        isEditing ? formatNumberForEditing(text, rules) : localizeValue(text, locale, precision, showTrailingZeros)
      }
      onChange={handleChange}
      onKeyPress={handleKeyPress}
      onFocus={() => {
        setIsEditing(true);
        onFocus?.();
      }}
      onBlur={() => {
        if (hasUnparsedKeys.current) onInvalidEdit?.();
        hasUnparsedKeys.current = false;
        typedNumber.current = undefined;
        setText(toPlainNumberText(parsePlainNumber(text)));
        setIsEditing(false);
        onBlur?.();
      }}
      keyboardType={getNumericKeyboardType(min < 0)}
      valueAligment={valueAligment}
      nativeZoomFont={nativeZoomFont}
    />
  );
}

/** Decimal keyboards on phones have no minus key. */
const getNumericKeyboardType = (isSigned: boolean): KeyboardTypeOptions =>
  Platform.select({
    ios: isSigned ? 'numbers-and-punctuation' : 'decimal-pad',
    android: isSigned ? 'numeric' : 'decimal-pad',
    default: 'default',
  });
