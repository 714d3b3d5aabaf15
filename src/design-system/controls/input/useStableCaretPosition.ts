import { type TextInputProps } from 'react-native';

/** Phones place the caret well by themselves. */
export const useStableCaretPosition = (
  _shown: string,
): Pick<TextInputProps, 'onFocus' | 'onChange' | 'onSelectionChange'> => ({});
