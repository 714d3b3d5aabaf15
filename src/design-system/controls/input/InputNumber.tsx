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
  /** Gets nothing when the field holds no number. */
  onChange?: (value: number | undefined) => void;
  /** An edit wasn't taken, so the field doesn't hold what was typed. */
  onInvalidEdit?: () => void;
  /** What the arrow keys add and subtract. */
  step?: number;
  /** The most digits after the decimal mark. */
  precision?: number;
  min?: number;
  max?: number;
  showTrailingZeros?: boolean;
}

const isPhone = Platform.OS !== 'web';

/**
 * The field for numbers: bare digits while it has the focus, else written as the language does. An edit that would leave
 * no number within range and precision is refused.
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
  /** The last keys aren't in the text yet; more digits may still make a number of them. */
  const hasUnparsedKeys = useRef(false);

  // The owner's number replaces the text only when it is another one, so that "1." stays.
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

    event.preventDefault(); // the caret would jump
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

/** The decimal pads of phones have no minus. */
const getNumericKeyboardType = (isSigned: boolean): KeyboardTypeOptions =>
  Platform.select({
    ios: isSigned ? 'numbers-and-punctuation' : 'decimal-pad',
    android: isSigned ? 'numeric' : 'decimal-pad',
    default: 'default',
  });
