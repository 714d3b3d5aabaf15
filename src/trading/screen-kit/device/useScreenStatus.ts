import { useIsFocused } from '@react-navigation/native';
import { useIsKeyboardOpen } from '~/platform/keyboard';

/** Whether the calling screen is the one in use, and whether the device's keyboard covers a part of it. */
export const useScreenStatus = () => ({ isFocused: useIsFocused(), isKeyboardOpen: useIsKeyboardOpen() });
