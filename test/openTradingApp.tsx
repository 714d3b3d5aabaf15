import { screen } from '@testing-library/react-native';
import { type Sandbox } from '~sandbox';
import { connectAppToSandbox, startTestSandbox } from './connectAppToSandbox';
import { type RootScreenOptions, renderHost } from './renderRootScreen';

type TradingAppOptions = RootScreenOptions & {
  /** Happens when the host has started and the app hasn't yet. */
  beforeMount?: (sandbox: Sandbox) => void;
};

/** The whole trading app as a phone opens it, with a sandbox of its own. Both live by one held clock, which `forward` moves. */
export async function openTradingApp({ sandbox: scene, beforeMount, ...settings }: TradingAppOptions = {}) {
  const sandbox = await startTestSandbox({ held: true, ...scene });
  const { forward } = connectAppToSandbox(sandbox);
  const host = await renderHost({ ...settings, screen: 'Quenro', url: sandbox.url }, () => beforeMount?.(sandbox));
  // The host's settings are read after a moment.
  while (!screen.toJSON()) await forward(100);
  return { host, url: sandbox.url, control: sandbox.control, forward };
}
