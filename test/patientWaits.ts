import { performance } from 'node:perf_hooks';
import { configure } from '@testing-library/react-native/build/config';

const helpers = jest.requireActual<object>('@testing-library/react-native/build/helpers/timers');

const LOOK_MS = 250;
/** The most that work in one piece counts. */
const PIECE_MS = 3000;

/** What this process has had of the machine, in milliseconds: time at work, and time in which it had nothing to do. */
function ownTime() {
  const { user, system } = process.cpuUsage();
  return (user + system) / 1000 + performance.eventLoopUtilization().idle;
}

/**
 * A wait for something on the screen gives up by this process's own time: by the machine's it would fail wherever others
 * keep the machine busy. Of work in one piece only the beginning counts, for that may be code being translated. This can
 * go when the library lets us say when a wait ends.
 */
function giveUpAfter(giveUp: () => void, ms: number) {
  let left = ms;
  let last = ownTime();
  const look = setInterval(() => {
    const present = ownTime();
    left -= Math.min(present - last, PIECE_MS);
    last = present;
    if (left > 0) return;
    clearInterval(look);
    giveUp();
  }, LOOK_MS);
  return look;
}

Object.assign(helpers, { setTimeout: giveUpAfter });

// Only a test that fails waits this long. The first one of a file also waits for its code to be translated.
configure({ asyncUtilTimeout: 60_000 });
