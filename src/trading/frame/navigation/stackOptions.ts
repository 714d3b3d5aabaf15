/*
 * Builds the navigation options for three kinds of route: the first two take their presentation
 * from `getPresentationOptions`, so it can differ by platform, while sheets set theirs directly.
 */
import { type NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { getPresentationOptions } from './screenLayout';

// Stack options shared by margin and spot accounts.

export const defaultRouteOptions: NativeStackNavigationOptions = {
  headerShown: false,
  orientation: 'portrait',
  ...getPresentationOptions('card'),
};
export const fullScreenRouteOptions: NativeStackNavigationOptions = getPresentationOptions('fullScreenModal');
export const sheetRouteOptions: NativeStackNavigationOptions = { presentation: 'transparentModal', animation: 'none' };
