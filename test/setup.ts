import 'react-native-gesture-handler/jestSetup';
import { Platform } from 'react-native';
import './extendWaitTimeouts';
import './shortenElementOutput';
import './shortenQueryErrors';

declare global {
  var nodeNetwork: Record<string, unknown>;
}

for (const [name, value] of Object.entries(globalThis.nodeNetwork))
  Object.defineProperty(globalThis, name, { value, writable: true, configurable: true });

// The preset claims version 1000.0; the drawer takes that for an old one and uses what React Native warns of.
Object.assign(Platform.constants.reactNativeVersion, { major: 0, minor: 86 });

// The preset's one is a mock that keeps a note of every call, and React asks for the time thousands of times a second.
performance.now = Date.now;

// A wait is as long each time, so that a storm is the same when it comes again.
jest.mock('~/platform/addJitter', () => ({ addJitter: (ms: number) => ms }));

// Tests look at once, and many hold the clock: a figure is drawn whenever it changes. How phones draw several together
// is subscribeWithBatching.test.ts's and the journeys' on phones.
jest.mock('~/trading/screen-kit/live/subscribeWithBatching', () => ({
  subscribeWithBatching: (subscribe: (draw: () => void) => () => void, draw: () => void) => subscribe(draw),
}));
