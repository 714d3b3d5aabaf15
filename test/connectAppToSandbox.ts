import { cleanup } from '@testing-library/react-native';
import { type Clock, installClock } from '~/platform/clock';
import { installSandboxOrigin } from '~/platform/sandboxUrls';
import { type Sandbox, type SandboxOptions, startSandbox, wednesdayNoon } from '~sandbox';

declare global {
  var IS_REACT_ACT_ENVIRONMENT: boolean | undefined;
}

const openSandboxes: Sandbox[] = [];

afterEach(async () => {
  cleanup();
  await Promise.all(openSandboxes.splice(0).map((sandbox) => sandbox.close()));
  installClock();
  installSandboxOrigin(undefined);
});

/** A sandbox that ends with the test. Its day is always the same, since chance has other prices for each. */
export async function startTestSandbox(options?: SandboxOptions) {
  const sandbox = await startSandbox({ at: wednesdayNoon, ...options });
  openSandboxes.push(sandbox);
  return sandbox;
}

/** Until the test ends, the app calls this sandbox and has its time. */
export function connectAppToSandbox(sandbox: Sandbox, clock: Clock = sandbox.clock) {
  installClock(clock);
  installSandboxOrigin(sandbox.url);
  // Answers of a real server come at any time, so nobody could wrap them in `act`.
  globalThis.IS_REACT_ACT_ENVIRONMENT = false;

  return {
    /** Lets time pass in steps short enough for streams to keep beating. */
    forward: async (ms: number, step = 500) => {
      for (let left = ms; left > 0; left -= step) await sandbox.control.clock({ forward: Math.min(step, left) });
    },
  };
}
