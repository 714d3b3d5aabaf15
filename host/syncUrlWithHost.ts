import { getHostSettings, type Host } from './createHost';
import { buildSettingsUrl } from './settings';

/**
 * Keeps the URL in sync with the host's settings. Replaces the history entry instead of adding one, so that the
 * browser's back button still goes back within the screens.
 */
export function syncUrlWithHost(host: Host, bare: boolean): () => void {
  const write = () => {
    const view = host.getView();
    if (view.phase !== 'ready') return;
    const address = buildSettingsUrl({ ...getHostSettings(view), bare });
    if (address !== window.location.pathname + window.location.search)
      window.history.replaceState(window.history.state, '', address);
  };
  const stop = host.subscribe(write);
  // Update the URL when the user goes back, because older history entries still contain the old one.
  window.addEventListener('popstate', write);
  write();
  return () => {
    stop();
    window.removeEventListener('popstate', write);
  };
}
