import { configure } from '@testing-library/react-native/build/config';
import { createTimeoutCheck } from './createTimeoutCheck';

const timerHelpers = jest.requireActual<object>('@testing-library/react-native/build/helpers/timers');

const CHECK_INTERVAL_MS = 250;

/** Ends the library's waits. This can go when it lets us say when a wait ends. */
function setProcessTimeout(onTimeout: () => void, ms: number) {
  const isOver = createTimeoutCheck(ms);
  const interval = setInterval(() => {
    if (!isOver()) return;
    clearInterval(interval);
    onTimeout();
  }, CHECK_INTERVAL_MS);
  return interval;
}

Object.assign(timerHelpers, { setTimeout: setProcessTimeout });

// Only a test that fails waits this long. The first one of a file also waits for its code to be translated.
configure({ asyncUtilTimeout: 20_000 });
