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
 * Returns the current time, rounded down to a quarter of an hour. This is precise enough to determine the current day,
 * because days start at a quarter of an hour in every time zone. The time is updated while the page stays open and when
 * the app returns to the foreground.
 */
export const useCurrentQuarterHour = () =>
  useSyncExternalStore(subscribeToTime, getCurrentQuarterHour, getCurrentQuarterHour);
