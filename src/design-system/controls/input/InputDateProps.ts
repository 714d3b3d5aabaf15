import { type InputBaseProps } from './InputBase';

export interface InputDateProps extends Pick<
  InputBaseProps,
  'aria-label' | 'onBlur' | 'size' | 'status' | 'variant' | 'supportingText'
> {
  /** A day as "2024-12-31"; what is typed may not be one yet. */
  value: string;
  onChange: (text: string) => void;
  min?: string;
  max?: string;
}
