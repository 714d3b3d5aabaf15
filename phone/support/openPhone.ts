import { createHost } from '~host';
import type { Sandbox } from '~sandbox';
import { readAddress } from '../../host/settings';
import { startEngine } from '../engine';
import type { System } from '../natives/machine';
import { holdPhone } from './phone';

/** Starts a phone on a root screen: `openPhone(sandbox, 'ios', 'screen=Deposit&account=Live+EUR')`. */
export async function openPhone(sandbox: Sandbox, system: System, address = '') {
  const host = createHost({ ...readAddress(address), url: sandbox.url });
  const { bridge } = host;
  const engine = await startEngine({ system, sandboxUrl: sandbox.url, bridge, time: () => sandbox.clock.now() });
  const mounted = new Set<number>();
  const stop = host.subscribe(() => showScreens());
  /** Each screen lies over the one that asked for it. */
  function showScreens() {
    const keys = host.screens.map(({ key }) => key);
    for (const key of mounted)
      if (!keys.includes(key)) {
        mounted.delete(key);
        engine.natives.unmount(key);
      }
    for (const { key, name, properties } of host.screens)
      if (!mounted.has(key)) {
        mounted.add(key);
        engine.natives.mount(key, name, properties);
      }
  }
  await host.start();
  return {
    ...holdPhone(engine, host),
    close() {
      stop();
      engine.close();
    },
  };
}
