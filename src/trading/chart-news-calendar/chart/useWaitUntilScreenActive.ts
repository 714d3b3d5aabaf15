import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { createStore } from 'zustand/vanilla';
import { useIsAppInForeground } from '~/platform/appState';

/** Gives a promise that waits until the calling screen is the one in use and the app in front. */
export function useWaitUntilScreenActive() {
  const isFocused = useIsFocused();
  const isInFront = useIsAppInForeground();
  const [inUse$] = useState(() => createStore(() => true));
  useEffect(() => inUse$.setState(isFocused && isInFront, true), [inUse$, isFocused, isInFront]);
  return () =>
    new Promise<void>((resolve) => {
      if (inUse$.getState()) return resolve();
      const stop = inUse$.subscribe((isInUse) => {
        if (!isInUse) return;
        stop();
        resolve();
      });
    });
}
