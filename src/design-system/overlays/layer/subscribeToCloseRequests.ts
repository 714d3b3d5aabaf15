import { BackHandler } from 'react-native';

/** Calls the handler when the device's back button is pressed; the newest handler takes the press. */
export function subscribeToCloseRequests(handler: () => boolean): () => void {
  const subscription = BackHandler.addEventListener('hardwareBackPress', handler);
  return () => subscription.remove();
}
