import { type TextInputProps } from 'react-native';

/** Phones place the caret well by themselves. */
export const useStableCaretPosition = (
  _displayedText: string,
): Pick<TextInputProps, 'onFocus' | 'onChange' | 'onSelectionChange'> => ({});
