import { configure, render } from '@testing-library/react-native';
import { type ComponentType, useSyncExternalStore } from 'react';
import { rootScreens } from '~/app-shell/registry';
import { installClock, machineClock } from '~/platform/clock';
import { installSandboxAddress } from '~/platform/environments';
import { installHostBridge } from '~/platform/hostBridge';
import { createHost, type Host, type HostOptions } from '~host';
import { type Sandbox, type SandboxOptions, startSandbox } from '~sandbox';

declare global {
  var IS_REACT_ACT_ENVIRONMENT: boolean | undefined;
}

// The first test of a file waits for its screen's code to be translated.
jest.setTimeout(60_000);
configure({ asyncUtilTimeout: 30_000 });

type Options = Omit<HostOptions, 'screen' | 'url' | 'backEnd'> & { sandbox?: SandboxOptions };

const opened: Sandbox[] = [];

// The screens have gone by now: the testing library tidies up first, as it is imported first.
afterEach(async () => {
  installClock();
  installSandboxAddress(undefined);
  await Promise.all(opened.splice(0).map((sandbox) => sandbox.close()));
});

/**
 * Mounts a root screen as the phone does: by its name, with the stand-in host and a sandbox of its own.
 * Screens that it opens through the host appear too, the top one last.
 */
export async function renderRootScreen(screen: string, { sandbox: scene, ...settings }: Options = {}) {
  const sandbox = await startSandbox(scene);
  opened.push(sandbox);
  installSandboxAddress(sandbox.url);
  const { at } = await sandbox.control.clock();
  installClock(machineClock(at - Date.now()));

  const host = createHost({ ...settings, screen, url: sandbox.url });
  installHostBridge(host.bridge);
  await host.start();
  // Answers of a real server come at any time, so nobody could wrap them in `act`.
  globalThis.IS_REACT_ACT_ENVIRONMENT = false;
  render(<Screens host={host} />);
  return { host, sandbox };
}

const registered = rootScreens as unknown as Record<string, ComponentType<Record<string, unknown>>>;

function Screens({ host }: { host: Host }) {
  const { screens } = useSyncExternalStore(host.subscribe, host.view);
  return screens.map(({ key, name, properties }) => {
    const Screen = registered[name];
    return Screen && <Screen key={key} {...properties} />;
  });
}
