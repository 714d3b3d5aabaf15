import { useIsFocused } from '@react-navigation/native';
import { useIsKeyboardOpen } from '~/platform/keyboard';

/** Whether the calling screen is focused, and whether the on-screen keyboard is open. */
export const useScreenStatus = () => ({ isFocused: useIsFocused(), isKeyboardOpen: useIsKeyboardOpen() });
