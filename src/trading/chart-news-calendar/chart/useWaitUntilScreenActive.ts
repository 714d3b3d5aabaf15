import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { createStore } from 'zustand/vanilla';
import { useIsAppInForeground } from '~/platform/appState';

/** Returns a function that waits until the calling screen is focused and the app is in the foreground. */
export function useWaitUntilScreenActive() {
  const isFocused = useIsFocused();
  const isInForeground = useIsAppInForeground();
  const [isActive$] = useState(() => createStore(() => true));
  useEffect(() => isActive$.setState(isFocused && isInForeground, true), [isActive$, isFocused, isInForeground]);
  return () =>
    new Promise<void>((resolve) => {
      if (isActive$.getState()) return resolve();
      const unsubscribe = isActive$.subscribe((isActive) => {
        if (!isActive) return;
        unsubscribe();
        resolve();
      });
    });
}
