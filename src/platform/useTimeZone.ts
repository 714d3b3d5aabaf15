import { useSyncExternalStore } from 'react';
import { onForegroundChange } from './appState';

const getTimeZone = () => new Intl.DateTimeFormat().resolvedOptions().timeZone;

/** The device's time zone. When the device has moved, this tells as soon as the app comes to the front. */
export const useTimeZone = () => useSyncExternalStore(onForegroundChange, getTimeZone, getTimeZone);
