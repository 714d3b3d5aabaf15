import { InputBase } from './InputBase';
import { type InputDateProps } from './InputDateProps';

/** A day. Phones have no field for it, so it is typed. */
export const InputDate = ({ min: _min, max: _max, ...field }: InputDateProps) => (
  <InputBase {...field} placeholder="YYYY-MM-DD" keyboardType="numbers-and-punctuation" maxLength={10} />
);
