import { type PressableProps } from 'react-native';

/** Only browsers take the focus from a button that is switched off. */
export const useRestoreFocusWhenEnabled = (_isDisabled: boolean): Pick<PressableProps, 'onFocus' | 'onBlur'> => ({});
