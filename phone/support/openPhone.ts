import { createHost } from '~host';
import type { Sandbox } from '~sandbox';
import { parseSettingsUrl } from '../../host/settings';
import { defaultScreen, startScriptEngine } from '../scriptEngine';
import type { PhoneSystem } from '../natives/engineEnvironment';
import { createPhoneControls } from './phone';

/** Removes the phone's own options, such as `size=320x568&letters=1.3`, from the address and returns them. */
function extractScreenOptions(address: URLSearchParams) {
  const [size, fontScale] = ['size', 'letters'].map((name) => {
    const text = address.get(name);
    address.delete(name);
    return text;
  });
  const [, width, height] = /^(\d+)x(\d+)$/.exec(size ?? `${defaultScreen.width}x${defaultScreen.height}`) ?? [];
  const screen = {
    width: Number(width),
    height: Number(height),
    fontScale: Number(fontScale ?? defaultScreen.fontScale),
  };
  if (!(screen.width > 0 && screen.height > 0 && screen.fontScale > 0))
    throw new Error(`Expected a size such as 320x568 and a font scale such as 1.3, not ${size} and ${fontScale}.`);
  return screen;
}

/**
 * Starts a phone on a root screen, for example `openPhone(sandbox, 'ios', 'screen=Deposit&account=Live+EUR')`. The
 * address may also contain the screen size in points and the font scale, for example `size=320x568&letters=1.3`.
 */
export async function openPhone(sandbox: Sandbox, system: PhoneSystem, address = '') {
  const parameters = new URLSearchParams(address);
  const screen = extractScreenOptions(parameters);
  const host = createHost({ ...parseSettingsUrl(parameters.toString()), url: sandbox.url });
  const { bridge } = host;
  const engine = await startScriptEngine({
    system,
    sandboxUrl: sandbox.url,
    bridge,
    time: () => sandbox.clock.now(),
    screen,
  });
  const mounted = new Set<number>();
  const stop = host.subscribe(() => showScreens());
  /** Mounts newly opened host screens on top of the others, and unmounts closed ones. */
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
    ...createPhoneControls(engine, host),
    close() {
      stop();
      engine.close();
    },
  };
}
