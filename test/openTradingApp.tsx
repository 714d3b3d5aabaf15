import 'react-native-gesture-handler/jestSetup';
import { configure, render, screen } from '@testing-library/react-native';
import { Platform } from 'react-native';
import { installClock } from '~/platform/clock';
import { installSandboxAddress } from '~/platform/environments';
import { installHostBridge } from '~/platform/hostBridge';
import { rootScreens } from '~/app-shell/registry';
import { createHost, type HostOptions } from '~host';
import { type SandboxOptions, startSandbox } from '~sandbox';

declare global {
  var IS_REACT_ACT_ENVIRONMENT: boolean | undefined;
}

// The first test of a file waits for all screens to be translated.
jest.setTimeout(60_000);
configure({ asyncUtilTimeout: 30_000 });

// The drawer asks for the version, and for an old one uses what React Native warns of.
Object.assign(Platform.constants.reactNativeVersion, { major: 0, minor: 86 });

/** A Wednesday at noon, when markets trade. */
const noon = Date.UTC(2026, 2, 4, 12);

const opened: (() => Promise<void>)[] = [];

afterEach(async () => {
  await Promise.all(opened.splice(0).map((close) => close()));
  installClock();
  installSandboxAddress(undefined);
});

type Options = Omit<HostOptions, 'screen' | 'url' | 'backEnd'> & { sandbox?: SandboxOptions };

/** The whole trading app as a phone opens it, with a sandbox of its own. Both live by one held clock, which `forward` moves. */
export async function openTradingApp({ sandbox: scene, ...settings }: Options = {}) {
  const sandbox = await startSandbox({ held: true, at: noon, ...scene });
  installClock(sandbox.clock);
  installSandboxAddress(sandbox.url);
  // Answers of a real server come at any time, so nobody could wrap them in `act`.
  globalThis.IS_REACT_ACT_ENVIRONMENT = false;

  const host = createHost({ ...settings, screen: 'Quenro', url: sandbox.url });
  installHostBridge(host.bridge);
  await host.start();
  const { Quenro } = rootScreens;
  const { unmount } = render(<Quenro />);
  opened.push(async () => {
    unmount();
    await sandbox.close();
  });

  /** Lets time pass in steps short enough for streams to keep beating. */
  const forward = async (ms: number, step = 500) => {
    for (let left = ms; left > 0; left -= step) {
      await sandbox.control.clock({ forward: Math.min(step, left) });
    }
  };
  // The host's settings are read after a moment.
  while (!screen.toJSON()) await forward(100);
  return {
    host,
    url: sandbox.url,
    control: sandbox.control,
    forward,
  };
}
