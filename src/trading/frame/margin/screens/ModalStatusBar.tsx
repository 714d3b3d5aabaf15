import { Platform, StatusBar } from 'react-native';
import { Theme, useTheme } from '~/design-system';

/**
 * On iPhones, the status bar stays visible above a modal card, on top of the dimmed screen. This adapts its text colour
 * to the theme.
 */
export function ModalStatusBar() {
  const { type } = useTheme();
  return Platform.OS === 'ios' ? <StatusBar barStyle={type === Theme.Dark ? 'light-content' : 'dark-content'} /> : null;
}
