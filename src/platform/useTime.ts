import { useSyncExternalStore } from 'react';
import { onFrontChange } from './appState';
import { every, now } from './clock';

const STEP_MS = 15 * 60_000;

function quarterHour() {
  const time = now();
  return time - (time % STEP_MS);
}

function watch(tell: () => void) {
  const ends = [onFrontChange(tell), every(60_000, tell)];
  return () => ends.forEach((end) => end());
}

/**
 * The time to the quarter of an hour, with which days begin in every zone. It goes on while a page stays open and when
 * it comes back to the front, so that "today" is never yesterday.
 */
export const useTime = () => useSyncExternalStore(watch, quarterHour, quarterHour);
