/*
 * Gives callers a single input component that picks the concrete field from `type`. The union of
 * props ties the permitted props to that type, and the remaining props go to the chosen field
 * unchanged, apart from the status.
 */
import { type ComponentType } from 'react';
import { InputStatus, InputType } from './enumerations';
import { InputCurrency, type InputCurrencyProps } from './InputCurrency';
import { InputNumber, type InputNumberProps } from './InputNumber';
import { InputPassword } from './InputPassword';
import { InputSelect, type InputSelectProps } from './InputSelect';
import { InputText, type InputTextProps } from './InputText';

export type InputProps = { disabled?: boolean } & (
  | ({ type?: InputType.Text | InputType.Password } & InputTextProps)
  | ({ type: InputType.Number } & InputNumberProps)
  | ({ type: InputType.Currency } & InputCurrencyProps)
  | ({ type: InputType.Select } & InputSelectProps)
);

/**
 * The fields take different props, and `never` lets one record hold them all. `Record` makes the
 * compiler demand an entry for a new input type.
 */
const fields: Record<InputType, ComponentType<never>> = {
  [InputType.Text]: InputText,
  [InputType.Number]: InputNumber,
  [InputType.Password]: InputPassword,
  [InputType.Currency]: InputCurrency,
  [InputType.Select]: InputSelect,
};

/** Renders the input for the given type. Defaults to a text input. */
export function Input({ type = InputType.Text, disabled = false, ...props }: InputProps) {
  // The fallback covers a `type` that isn't in the record at run time. `disabled` then takes
  // precedence over a `status` that the caller passes.
  const Field = (fields[type] ?? InputText) as ComponentType<typeof props & { type: InputType }>;
  return <Field {...props} type={type} status={disabled ? InputStatus.Disabled : props.status} />;
}
