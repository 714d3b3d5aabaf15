import { type NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { presented } from './stacking';

// How the routes of both kinds of account lie on their stack.

export const everyRoute: NativeStackNavigationOptions = {
  headerShown: false,
  orientation: 'portrait',
  ...presented('card'),
};
export const fullScreen: NativeStackNavigationOptions = presented('fullScreenModal');
export const sheet: NativeStackNavigationOptions = { presentation: 'transparentModal', animation: 'none' };
