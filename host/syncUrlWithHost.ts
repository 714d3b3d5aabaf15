import { getHostSettings, type Host } from './createHost';
import { buildSettingsUrl } from './settings';

/**
 * The address always leads back to what is shown. The entry is replaced, never added:
 * the browser's back button belongs to the screens.
 */
export function syncUrlWithHost(host: Host, bare: boolean): () => void {
  const write = () => {
    const view = host.view();
    if (view.phase !== 'ready') return;
    const address = buildSettingsUrl({ ...getHostSettings(view), bare });
    if (address !== window.location.pathname + window.location.search)
      window.history.replaceState(window.history.state, '', address);
  };
  const stop = host.subscribe(write);
  // An older entry still has the address of its time.
  window.addEventListener('popstate', write);
  write();
  return () => {
    stop();
    window.removeEventListener('popstate', write);
  };
}
