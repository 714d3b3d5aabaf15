import { configure } from '@testing-library/react-native/build/config';
import { patience } from './patience';

const helpers = jest.requireActual<object>('@testing-library/react-native/build/helpers/timers');

const LOOK_MS = 250;

/** Ends the library's waits. This can go when it lets us say when a wait ends. */
function giveUpAfter(giveUp: () => void, ms: number) {
  const isOver = patience(ms);
  const look = setInterval(() => {
    if (!isOver()) return;
    clearInterval(look);
    giveUp();
  }, LOOK_MS);
  return look;
}

Object.assign(helpers, { setTimeout: giveUpAfter });

// Only a test that fails waits this long. The first one of a file also waits for its code to be translated.
configure({ asyncUtilTimeout: 20_000 });
