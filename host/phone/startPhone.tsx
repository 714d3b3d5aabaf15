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

/** Starts the phone without the settings panel. */
export function startPhone(container: HTMLElement) {
  const backEnd = createSandboxBackEnd();
  const host = createHost({
    ...parseSettingsUrl(window.location.search),
    openPage: openUrl,
    backEnd: {
      ...backEnd,
      /**
       * Also sets the clock to the back ends' time. This is early enough, because no screen opens before the accounts
       * have loaded.
       */
      async getAccounts() {
        const [accounts, now] = await Promise.all([backEnd.getAccounts(), backEnd.getServerTime()]);
        installClock(createDeviceClock(now - Date.now()));
        return accounts;
      },
    },
  });
  installHostBridge(host.bridge);
  window.host = host;
  syncUrlWithHost(host, true);
  onForegroundChange((isInForeground) => {
    if (isInForeground) host.send({ type: 'APP_FOREGROUND' });
  });
  void host.start();
  // On a phone, the trading app's code is already installed. Here, it is loaded in parallel with the accounts. If that
  // fails, the screen shows the error.
  if (host.getView().home.screen === 'Quenro') import('~/trading').catch(() => undefined);
  createRoot(container).render(<Phone host={host} />);
  // The phone may be embedded in the page with the settings panel, which waits for this message.
  window.parent.postMessage('host-started', window.location.origin);
}
