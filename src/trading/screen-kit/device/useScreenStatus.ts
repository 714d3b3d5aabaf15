/*
 * Combines navigation focus and keyboard visibility in one object, new on each render.
 */
import { useIsFocused } from '@react-navigation/native';
import { useIsKeyboardOpen } from '~/platform/keyboard';

export const useScreenStatus = () => ({ isFocused: useIsFocused(), isKeyboardOpen: useIsKeyboardOpen() });
