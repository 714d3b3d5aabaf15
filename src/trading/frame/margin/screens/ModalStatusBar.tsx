import { Platform, StatusBar } from 'react-native';
import { Theme, useTheme } from '~/design-system';

/**
 * Adapts the status bar's text colour to the theme. Only needed on iPhones, where the status bar stays visible above a
 * modal card, in front of the dimmed screen.
 */
export function ModalStatusBar() {
  const { type } = useTheme();
  return Platform.OS === 'ios' ? <StatusBar barStyle={type === Theme.Dark ? 'light-content' : 'dark-content'} /> : null;
}
