import { InputBase } from './InputBase';
import { type InputDateProps } from './InputDateProps';

/** React Native has no date field, so the user types the date. */
export const InputDate = ({ min: _min, max: _max, ...field }: InputDateProps) => (
  <InputBase {...field} placeholder="YYYY-MM-DD" keyboardType="numbers-and-punctuation" maxLength={10} />
);
