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

// The jest preset sets React Native's version to 1000.0, which the drawer mistakes for an old version. It would then
// use a deprecated API.
Object.assign(Platform.constants.reactNativeVersion, { major: 0, minor: 86 });

// The jest preset replaces this function with a mock that records every call, and React calls it thousands of times per
// second.
performance.now = Date.now;

// With constant delays, random fault tests can be repeated exactly.
jest.mock('~/platform/addJitter', () => ({ addJitter: (ms: number) => ms }));

// Renders live values immediately, because tests check them right after a change and often stop the clock. Batching on
// phones is tested in subscribeWithBatching.test.ts and in the phone tests.
jest.mock('~/trading/screen-kit/live/subscribeWithBatching', () => ({
  subscribeWithBatching: (subscribe: (draw: () => void) => () => void, draw: () => void) => subscribe(draw),
}));
