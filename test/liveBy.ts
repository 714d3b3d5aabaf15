import { cleanup } from '@testing-library/react-native';
import { type Clock, installClock } from '~/platform/clock';
import { installSandboxAddress } from '~/platform/sandboxAddresses';
import { noon, type Sandbox, type SandboxOptions, startSandbox } from '~sandbox';

declare global {
  var IS_REACT_ACT_ENVIRONMENT: boolean | undefined;
}

const opened: Sandbox[] = [];

afterEach(async () => {
  cleanup();
  await Promise.all(opened.splice(0).map((sandbox) => sandbox.close()));
  installClock();
  installSandboxAddress(undefined);
});

/** A sandbox that ends with the test. Its day is always the same, since chance has other prices for each. */
export async function sandboxForTest(options?: SandboxOptions) {
  const sandbox = await startSandbox({ at: noon, ...options });
  opened.push(sandbox);
  return sandbox;
}

/** Until the test ends, the app calls this sandbox and has its time. */
export function liveBy(sandbox: Sandbox, clock: Clock = sandbox.clock) {
  installClock(clock);
  installSandboxAddress(sandbox.url);
  // Answers of a real server come at any time, so nobody could wrap them in `act`.
  globalThis.IS_REACT_ACT_ENVIRONMENT = false;

  return {
    /** Lets time pass in steps short enough for streams to keep beating. */
    forward: async (ms: number, step = 500) => {
      for (let left = ms; left > 0; left -= step) await sandbox.control.clock({ forward: Math.min(step, left) });
    },
  };
}
