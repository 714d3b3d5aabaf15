import { useSyncExternalStore } from 'react';
import { onForegroundChange } from './appState';
import { now, runEvery } from './clock';

const QUARTER_HOUR_MS = 15 * 60_000;

function getCurrentQuarterHour() {
  const time = now();
  return time - (time % QUARTER_HOUR_MS);
}

function subscribeToTime(onChange: () => void) {
  const subscriptions = [onForegroundChange(onChange), runEvery(60_000, onChange)];
  return () => subscriptions.forEach((unsubscribe) => unsubscribe());
}

/**
 * The time to the quarter of an hour, with which days begin in every zone. It goes on while a page stays open and when
 * it comes back to the front, so that "today" is never yesterday.
 */
export const useCurrentQuarterHour = () =>
  useSyncExternalStore(subscribeToTime, getCurrentQuarterHour, getCurrentQuarterHour);
