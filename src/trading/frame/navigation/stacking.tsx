import { type NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { ShieldedScreen } from './ShieldedScreen';

/** How a screen comes to lie on its stack. */
export const presented = (presentation: 'card' | 'modal' | 'fullScreenModal'): NativeStackNavigationOptions => ({
  presentation,
});

/** On phones the system covers a screen and moves the focus. */
export const screenLayout = ShieldedScreen;
