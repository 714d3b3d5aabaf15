import { type TextInputProps } from 'react-native';

/** Phones place the caret well by themselves. */
export const useCaret = (_shown: string): Pick<TextInputProps, 'onFocus' | 'onChange' | 'onSelectionChange'> => ({});
