import { useSyncExternalStore } from 'react';
import { onForegroundChange } from './appState';

const getTimeZone = () => new Intl.DateTimeFormat().resolvedOptions().timeZone;

/** Returns the device's time zone. Updates when the app returns to the foreground. */
export const useTimeZone = () => useSyncExternalStore(onForegroundChange, getTimeZone, getTimeZone);
