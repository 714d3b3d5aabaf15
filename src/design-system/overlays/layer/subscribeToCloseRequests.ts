import { BackHandler } from 'react-native';

/** Calls the handler when the device's back button is pressed. The most recent handler is called first. */
export function subscribeToCloseRequests(handler: () => boolean): () => void {
  const subscription = BackHandler.addEventListener('hardwareBackPress', handler);
  return () => subscription.remove();
}
