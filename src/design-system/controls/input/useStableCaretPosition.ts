import { type TextInputProps } from 'react-native';

/** No-op on phones, which position the caret correctly. */
export const useStableCaretPosition = (
  _displayedText: string,
): Pick<TextInputProps, 'onFocus' | 'onChange' | 'onSelectionChange'> => ({});
