/*
 * Passes its props on to `InputBase` unchanged, but accepts only text, null or undefined as the
 * value and excludes `selection`.
 */
import { InputBase, type InputBaseProps } from './InputBase';

export interface InputTextProps extends Omit<InputBaseProps, 'value' | 'selection'> {
  value?: string | null;
}

export const InputText = (props: InputTextProps) => <InputBase {...props} />;
