import { InputBase } from './InputBase';
import { type InputDateProps } from './InputDateProps';

/** Date input. Phones have no date field, so the date is typed. */
export const InputDate = ({ min: _min, max: _max, ...field }: InputDateProps) => (
  <InputBase {...field} placeholder="YYYY-MM-DD" keyboardType="numbers-and-punctuation" maxLength={10} />
);
