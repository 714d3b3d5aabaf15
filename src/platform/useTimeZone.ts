import { useSyncExternalStore } from 'react';
import { onFrontChange } from './appState';

const timeZone = () => new Intl.DateTimeFormat().resolvedOptions().timeZone;

/** The device's time zone. When the device has moved, this tells as soon as the app comes to the front. */
export const useTimeZone = () => useSyncExternalStore(onFrontChange, timeZone, timeZone);
