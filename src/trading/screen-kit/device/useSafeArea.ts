import { createContext, useContext } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

export const IsInSafeAreaContext = createContext(false);

/** Returns the safe area insets in pixels, and whether an ancestor already applies them. */
export const useSafeArea = () => ({ ...useSafeAreaInsets(), isInSafeArea: useContext(IsInSafeAreaContext) });
