import { useSyncExternalStore } from 'react';
import { AppState } from 'react-native';

/** Whether the app is in the foreground. In browsers, whether its page is visible. */
export const isAppInForeground = () => AppState.currentState !== 'background' && AppState.currentState !== 'inactive';

/** Calls the handler when the app enters or leaves the foreground. Returns a function that removes the handler. */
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
