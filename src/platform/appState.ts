import { useSyncExternalStore } from 'react';
import { AppState } from 'react-native';

/** Whether the app (on the web: its page) is in front of the user. */
export const isAppInForeground = () => AppState.currentState !== 'background' && AppState.currentState !== 'inactive';

/** Hears when the app comes to the front or leaves it, until the returned function is called. */
export function onForegroundChange(handler: (inFront: boolean) => void): () => void {
  let last = isAppInForeground();
  const subscription = AppState.addEventListener('change', () => {
    if (isAppInForeground() === last) return;
    last = !last;
    handler(last);
  });
  return () => subscription.remove();
}

export const useIsAppInForeground = () =>
  useSyncExternalStore(onForegroundChange, isAppInForeground, isAppInForeground);
