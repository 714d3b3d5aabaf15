import { useSyncExternalStore } from 'react';
import { AppState } from 'react-native';

/** Whether the app (on the web: its page) is in front of the user. */
export const isAppInForeground = () => AppState.currentState !== 'background' && AppState.currentState !== 'inactive';

/** Hears when the app comes to the front or leaves it, until the returned function is called. */
export function onForegroundChange(handler: (isInForeground: boolean) => void): () => void {
  let wasInForeground = isAppInForeground();
  const subscription = AppState.addEventListener('change', () => {
    if (isAppInForeground() === wasInForeground) return;
    wasInForeground = !wasInForeground;
    handler(wasInForeground);
  });
  return () => subscription.remove();
}

export const useIsAppInForeground = () =>
  useSyncExternalStore(onForegroundChange, isAppInForeground, isAppInForeground);
