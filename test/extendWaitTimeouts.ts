import { configure } from '@testing-library/react-native/build/config';
import { createTimeoutCheck } from './createTimeoutCheck';

const timerHelpers = jest.requireActual<object>('@testing-library/react-native/build/helpers/timers');

const CHECK_INTERVAL_MS = 250;

/** Replaces the timer behind the timeout of `waitFor`. Can be removed when the library supports custom timers. */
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

// Long enough for the first test in a file, which also waits until its code has been compiled. Otherwise, only failing
// tests wait this long.
configure({ asyncUtilTimeout: 20_000 });
