import { createContext, useContext } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

export const IsInSafeAreaContext = createContext(false);

/**
 * Returns the space in pixels that the status bar, notch and home bar take up at each edge, and whether the screen is
 * already inside the safe area. In this case, it needs no padding of its own.
 */
export const useSafeArea = () => ({ ...useSafeAreaInsets(), isInSafeArea: useContext(IsInSafeAreaContext) });
