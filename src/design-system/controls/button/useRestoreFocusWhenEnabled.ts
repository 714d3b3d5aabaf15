import { type PressableProps } from 'react-native';

/** No-op on phones, because only browsers remove focus from a disabled button. */
export const useRestoreFocusWhenEnabled = (_isDisabled: boolean): Pick<PressableProps, 'onFocus' | 'onBlur'> => ({});
