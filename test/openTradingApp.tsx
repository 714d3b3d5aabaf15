import { screen } from '@testing-library/react-native';
import { liveBy, noon, sandboxForTest } from './liveBy';
import { type RootScreenOptions, renderHost } from './renderRootScreen';

/** The whole trading app as a phone opens it, with a sandbox of its own. Both live by one held clock, which `forward` moves. */
export async function openTradingApp({ sandbox: scene, ...settings }: RootScreenOptions = {}) {
  const sandbox = await sandboxForTest({ held: true, at: noon, ...scene });
  const { forward } = liveBy(sandbox);
  const host = await renderHost({ ...settings, screen: 'Quenro', url: sandbox.url });
  // The host's settings are read after a moment.
  while (!screen.toJSON()) await forward(100);
  return { host, url: sandbox.url, control: sandbox.control, forward };
}
