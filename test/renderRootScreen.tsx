import { render } from '@testing-library/react-native';
import { type ComponentType, useSyncExternalStore } from 'react';
import { rootScreens } from '~/root-screens';
import { createDeviceClock } from '~/platform/clock';
import { installHostBridge } from '~/platform/hostBridge';
import { createHost, type Host, type HostOptions } from '~host';
import { type SandboxOptions } from '~sandbox';
import { connectAppToSandbox, startTestSandbox } from './connectAppToSandbox';

export type RootScreenOptions = Omit<HostOptions, 'screen' | 'url' | 'backEnd'> & { sandbox?: SandboxOptions };

/** Mounts a root screen by its name, like a phone does. Uses its own sandbox, whose clock runs in real time. */
export async function renderRootScreen(screen: string, { sandbox: scene, ...settings }: RootScreenOptions = {}) {
  const sandbox = await startTestSandbox(scene);
  connectAppToSandbox(sandbox, createDeviceClock(sandbox.clock.now() - Date.now()));
  return { host: await renderHost({ ...settings, screen, url: sandbox.url }), sandbox };
}

/**
 * Starts the simulated host without its page. Also renders the screens that are opened through the host, with the top
 * one last.
 */
export async function renderHost(options: HostOptions, beforeMount?: () => void) {
  const host = createHost(options);
  installHostBridge(host.bridge);
  await host.start();
  beforeMount?.();
  render(<HostScreens host={host} />);
  return host;
}

const registeredScreens = rootScreens as unknown as Record<string, ComponentType<Record<string, unknown>>>;

function HostScreens({ host }: { host: Host }) {
  const { screens } = useSyncExternalStore(host.subscribe, host.getView);
  return screens.map(({ key, name, properties }) => {
    const Screen = registeredScreens[name];
    return Screen && <Screen key={key} {...properties} />;
  });
}
