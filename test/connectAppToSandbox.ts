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

/**
 * Starts a sandbox that is closed after the test. By default, it always starts on the same date, because the simulated
 * prices depend on it.
 */
export async function startTestSandbox(options?: SandboxOptions) {
  const sandbox = await startSandbox({ at: wednesdayNoon, ...options });
  openSandboxes.push(sandbox);
  return sandbox;
}

/** Connects the app to the sandbox and its clock until the end of the test. */
export function connectAppToSandbox(sandbox: Sandbox, clock: Clock = sandbox.clock) {
  installClock(clock);
  installSandboxOrigin(sandbox.url);
  // Responses from a real server can arrive at any time, so they can't be wrapped in `act`.
  globalThis.IS_REACT_ACT_ENVIRONMENT = false;

  return {
    /** Advances the clock in steps that are short enough for stream heartbeats to arrive in time. */
    forward: async (ms: number, step = 500) => {
      for (let left = ms; left > 0; left -= step) await sandbox.control.clock({ forward: Math.min(step, left) });
    },
  };
}
