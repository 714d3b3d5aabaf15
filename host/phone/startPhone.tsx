import { createRoot } from 'react-dom/client';
import { onForegroundChange } from '~/platform/appState';
import { createDeviceClock, installClock } from '~/platform/clock';
import { installHostBridge } from '~/platform/hostBridge';
import { openUrl } from '~/platform/opener';
import { createSandboxBackEnd } from '../backEnd';
import { createHost } from '../createHost';
import { syncUrlWithHost } from '../syncUrlWithHost';
import { parseSettingsUrl } from '../settings';
import { Phone } from './Phone';

/** The phone alone: the root screens with nothing around them. */
export function startPhone(container: HTMLElement) {
  const backEnd = createSandboxBackEnd();
  const host = createHost({
    ...parseSettingsUrl(window.location.search),
    openPage: openUrl,
    backEnd: {
      ...backEnd,
      /** No screen opens before the accounts are known; by then the page lives in the back ends' time. */
      async accounts() {
        const [accounts, now] = await Promise.all([backEnd.accounts(), backEnd.now()]);
        installClock(createDeviceClock(now - Date.now()));
        return accounts;
      },
    },
  });
  installHostBridge(host.bridge);
  window.host = host;
  syncUrlWithHost(host, true);
  onForegroundChange((inFront) => {
    if (inFront) host.send({ type: 'APP_FOREGROUND' });
  });
  void host.start();
  // A phone has the trading app's code on board; here it travels while the accounts are read. The screen tells a failure.
  if (host.view().home.screen === 'Quenro') import('~/trading').catch(() => undefined);
  createRoot(container).render(<Phone host={host} />);
  // Around the phone there may be the page with the panel, which waits for this.
  window.parent.postMessage('host-started', window.location.origin);
}
