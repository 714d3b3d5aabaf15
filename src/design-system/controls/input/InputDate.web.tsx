/*
 * Places the browser's own date input inside the frame of `InputBase`, which supplies the border,
 * focus ring and supporting text. Because the value is an element rather than a string,
 * `InputBase` renders no text input, so focus, blur, labelling and the disabled state are handled
 * here. The browser reports an empty string while the date is incomplete.
 */
import { useState } from 'react';
import { Theme } from '../../foundations/theme/Theme';
import { useTheme } from '../../foundations/theme/useTheme';
import { InputSize, InputStatus } from './enumerations';
import { InputBase } from './InputBase';
import { type InputDateProps } from './InputDateProps';
import { inputTextSizes } from './inputAppearance';

/** Lets the user type the date or select it in the browser's date picker. */
export function InputDate({ value, onChange, onBlur, min, max, ...field }: InputDateProps) {
  const { type, colors } = useTheme();
  // `InputBase` tracks focus only on its own text input, so the focus of this element has to be
  // passed to it for the ring to appear.
  const [isFocused, setIsFocused] = useState(false);
  // Both are read without being removed from `field`, because the frame needs them too.
  const { size = InputSize.Medium, status } = field;
  const isDisabled = status === InputStatus.Disabled;
  return (
    <InputBase
      {...field}
      isFocused={isFocused}
      validationIcon={false}
      value={
        <input
          type="date"
          aria-label={field['aria-label']}
          aria-invalid={status === InputStatus.Invalid}
          value={value}
          min={min}
          max={max}
          disabled={isDisabled}
          onChange={({ currentTarget }) => onChange(currentTarget.value)}
          onFocus={() => setIsFocused(true)}
          onBlur={() => {
            // `onBlur` is taken out of `field` and called here, since the frame would attach it
            // only to a text input.
            setIsFocused(false);
            onBlur?.();
          }}
          style={{
            flex: 1,
            alignSelf: 'stretch',
            minWidth: 0,
            padding: 0,
            border: 0,
            outline: 'none',
            background: 'transparent',
            color: isDisabled ? colors.fontDisabled : colors.fontPrimary,
            colorScheme: type === Theme.Dark ? 'dark' : 'light',
            fontFamily: 'inherit',
            fontSize: Number(inputTextSizes[size]),
          }}
        />
      }
    />
  );
}
