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
 * Returns the current time, rounded down to a quarter of an hour, because days start at a quarter of an hour in every
 * time zone. Updates while a page stays open and when it returns to the foreground, so that "today" is never outdated.
 */
export const useCurrentQuarterHour = () =>
  useSyncExternalStore(subscribeToTime, getCurrentQuarterHour, getCurrentQuarterHour);
