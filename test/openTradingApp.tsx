import { screen } from '@testing-library/react-native';
import { type Sandbox } from '~sandbox';
import { connectAppToSandbox, startTestSandbox } from './connectAppToSandbox';
import { type RootScreenOptions, renderHost } from './renderRootScreen';

type TradingAppOptions = RootScreenOptions & {
  /** Called after the host has started and before the app is mounted. */
  beforeMount?: (sandbox: Sandbox) => void;
};

/**
 * Opens the whole trading app as on a phone, with its own sandbox. Both use the same clock, which only advances when
 * `forward` is called.
 */
export async function openTradingApp({ sandbox: scene, beforeMount, ...settings }: TradingAppOptions = {}) {
  const sandbox = await startTestSandbox({ held: true, ...scene });
  const { forward } = connectAppToSandbox(sandbox);
  const host = await renderHost({ ...settings, screen: 'Quenro', url: sandbox.url }, () => beforeMount?.(sandbox));
  // Loading the host's settings takes a moment.
  while (!screen.toJSON()) await forward(100);
  return { host, url: sandbox.url, control: sandbox.control, forward };
}
