import { type ComponentType } from 'react';
import { InputStatus, InputType } from './enumerations';
import { InputCurrency, type InputCurrencyProps } from './InputCurrency';
import { InputNumber, type InputNumberProps } from './InputNumber';
import { InputPassword } from './InputPassword';
import { InputText, type InputTextProps } from './InputText';

type Of<Type extends InputType, Props> = { type: Type } & Omit<Props, 'type'>;

export type InputProps = { disabled?: boolean } & (
  | Of<InputType.Text | InputType.Password, InputTextProps>
  | ({ type?: undefined } & Omit<InputTextProps, 'type'>)
  | Of<InputType.Number, InputNumberProps>
  | Of<InputType.Currency, InputCurrencyProps>
);

const fields: Partial<Record<InputType, ComponentType<never>>> = {
  [InputType.Text]: InputText,
  [InputType.Number]: InputNumber,
  [InputType.Password]: InputPassword,
  [InputType.Currency]: InputCurrency,
};

/** The field for what is asked: a text by default. */
export function Input({ disabled = false, ...props }: InputProps) {
  const Field = (fields[props.type ?? InputType.Text] ?? InputText) as ComponentType<typeof props>;
  return <Field {...props} status={disabled ? InputStatus.Disabled : props.status} />;
}
