/** How far the device's edges (status bar, notch, home bar) reach into the screen, in pixels. */
export { useSafeAreaInsets as useSafeArea } from 'react-native-safe-area-context';
