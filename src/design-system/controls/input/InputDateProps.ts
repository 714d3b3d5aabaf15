import { type InputBaseProps } from './InputBase';

export interface InputDateProps extends Pick<
  InputBaseProps,
  'aria-label' | 'onBlur' | 'size' | 'status' | 'variant' | 'supportingText'
> {
  /** Date such as "2024-12-31". May be incomplete while the user is typing. */
  value: string;
  onChange: (text: string) => void;
  min?: string;
  max?: string;
}
