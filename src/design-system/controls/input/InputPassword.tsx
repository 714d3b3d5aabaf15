/*
 * Wraps the shared `InputBase` and adds a toggle to one of its slots. A single local state drives
 * both the masking of the text and the look of the toggle, so the two can't disagree.
 */
import { useState, type ReactNode } from 'react';
import { InputValueAligment } from './enumerations';
import { HideIcon } from './HideIcon';
import { InputBase } from './InputBase';
import { type InputTextProps } from './InputText';

/** Password input with a visibility toggle on the side opposite the text alignment. */
export function InputPassword(props: InputTextProps) {
  const { valueAligment = InputValueAligment.Left, size, slotLeft, slotRight } = props;
  const [isHidden, setIsHidden] = useState(true);
  const withEye = (slot: ReactNode) => (
    <>
      <HideIcon handleButtonPress={() => setIsHidden(!isHidden)} secured={isHidden} size={size} />
      {slot}
    </>
  );
  // The computed props must follow the spread, or the caller's own slots would replace the toggle.
  return (
    <InputBase
      {...props}
      secureTextEntry={isHidden}
      slotLeft={valueAligment === InputValueAligment.Right ? withEye(slotLeft) : slotLeft}
      slotRight={valueAligment === InputValueAligment.Left ? withEye(slotRight) : slotRight}
    />
  );
}
