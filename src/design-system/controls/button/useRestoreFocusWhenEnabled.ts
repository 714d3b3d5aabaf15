import { type PressableProps } from 'react-native';

/** No-op on phones, because only browsers remove the focus from a disabled button. */
export const useRestoreFocusWhenEnabled = (_isDisabled: boolean): Pick<PressableProps, 'onFocus' | 'onBlur'> => ({});
