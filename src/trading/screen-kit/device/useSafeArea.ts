import { createContext, useContext } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

export const IsInSafeAreaContext = createContext(false);

/**
 * How far the device's edges (status bar, notch, home bar) reach into the screen, in pixels, and whether the screen is laid
 * out inside them already: then it needs no room for them itself.
 */
export const useSafeArea = () => ({ ...useSafeAreaInsets(), isInSafeArea: useContext(IsInSafeAreaContext) });
