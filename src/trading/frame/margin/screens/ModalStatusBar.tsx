import { Platform, StatusBar } from 'react-native';
import { Theme, useTheme } from '~/design-system';

/** On iPhones a card leaves the status bar over the dimmed screen behind it, where its writing must suit the theme. */
export function ModalStatusBar() {
  const { type } = useTheme();
  return Platform.OS === 'ios' ? <StatusBar barStyle={type === Theme.Dark ? 'light-content' : 'dark-content'} /> : null;
}
