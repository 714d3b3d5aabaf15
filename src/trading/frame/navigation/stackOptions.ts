import { type NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { getPresentationOptions } from './screenLayout';

// How the routes of both kinds of account lie on their stack.

export const defaultRouteOptions: NativeStackNavigationOptions = {
  headerShown: false,
  orientation: 'portrait',
  ...getPresentationOptions('card'),
};
export const fullScreenRouteOptions: NativeStackNavigationOptions = getPresentationOptions('fullScreenModal');
export const sheetRouteOptions: NativeStackNavigationOptions = { presentation: 'transparentModal', animation: 'none' };
