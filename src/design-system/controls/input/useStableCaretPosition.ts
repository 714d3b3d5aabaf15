import { type TextInputProps } from 'react-native';

/** Does nothing on phones, because they position the caret correctly. */
export const useStableCaretPosition = (
  _displayedText: string,
): Pick<TextInputProps, 'onFocus' | 'onChange' | 'onSelectionChange'> => ({});
