/*
 * Shows the phone's iframe and connects the panel to the host that runs inside it. The iframe
 * announces its host with a message; the page then takes the host object from the iframe's window
 * and keeps it in state. From then on, the page follows the host's screen and theme, keeps the URL
 * in sync and can render the panel. In a narrow window the panel covers the phone and has to be
 * opened and closed.
 */
import { useEffect, useRef, useState, useSyncExternalStore } from 'react';
import type { Host } from '../createHost';
import { syncUrlWithHost } from '../syncUrlWithHost';
import { buildSettingsUrl, parseSettingsUrl } from '../settings';
import { Wordmark } from '../Wordmark';
import { SettingsPanel } from './SettingsPanel';

/**
 * In narrower windows, there is no space for the panel next to the phone, so the phone fills the window. host.css uses
 * the same breakpoint.
 */
const narrowWindowQuery = window.matchMedia('(max-width: 820px)');

const subscribeToNarrowWindow = (onChange: () => void) => {
  narrowWindowQuery.addEventListener('change', onChange);
  return () => narrowWindowQuery.removeEventListener('change', onChange);
};

/**
 * Stands in for `host.subscribe` until the host is connected. It is a constant because React
 * subscribes again whenever it gets a different function.
 */
const emptySubscribe = () => () => {};

/**
 * Page with the simulated phone and the settings panel. The phone is in an iframe, so that its screens have their own
 * viewport, as on a real phone. The iframe loads this page again with the `bare` parameter.
 */
export function SimulatorPage() {
  const phone = useRef<HTMLIFrameElement>(null);
  const openButton = useRef<HTMLButtonElement>(null);
  // Computed once from the initial URL. The page's URL changes later, and a new `src` would reload
  // the phone and lose its state.
  const [address] = useState(() => buildSettingsUrl({ ...parseSettingsUrl(window.location.search), bare: true }));
  const [host, setHost] = useState<Host>();
  const [panelOpen, setPanelOpen] = useState(false);
  const isNarrow = useSyncExternalStore(subscribeToNarrowWindow, () => narrowWindowQuery.matches);
  const isPhoneCovered = isNarrow && panelOpen;

  useEffect(() => {
    const connectToHost = (event: MessageEvent) => {
      const phoneWindow = phone.current?.contentWindow;
      // Other windows and scripts can post messages too, so only the phone's own window counts.
      if (event.data !== 'host-started' || !phoneWindow || event.source !== phoneWindow) return;
      // Reading a property of the iframe's window works only because both pages have the same
      // origin.
      window.host = phoneWindow.host;
      setHost(phoneWindow.host);
    };
    window.addEventListener('message', connectToHost);
    return () => window.removeEventListener('message', connectToHost);
  }, []);

  // `subscribe` is passed without its object, so it must not depend on `this`. Selecting a single
  // value avoids rendering the page for unrelated changes of the view.
  const screen = useSyncExternalStore(host?.subscribe ?? emptySubscribe, () => host?.getView().home.screen);
  const theme = useSyncExternalStore(host?.subscribe ?? emptySubscribe, () => host?.getView().state.theme);

  useEffect(() => {
    if (theme) document.documentElement.dataset.theme = theme;
  }, [theme]);

  // The returned function is the effect's cleanup, so a replaced host stops being synced before
  // the new one starts.
  useEffect(() => (host ? syncUrlWithHost(host, false) : undefined), [host]);

  useEffect(() => {
    if (!isPhoneCovered) return;
    // Kept in a variable because the ref may already be empty when the cleanup runs, for instance
    // if the window has become wide and the top bar is gone.
    const button = openButton.current;
    const closeOnEscape = ({ key }: KeyboardEvent) => {
      if (key === 'Escape') setPanelOpen(false);
    };
    window.addEventListener('keydown', closeOnEscape);
    // Runs after the render that removes `inert` from the top bar, so the button can take the
    // focus again.
    return () => {
      window.removeEventListener('keydown', closeOnEscape);
      button?.focus();
    };
  }, [isPhoneCovered]);

  return (
    <div className="page">
      {isNarrow && (
        <header className="top-bar" inert={isPhoneCovered}>
          <Wordmark />
          <button
            ref={openButton}
            type="button"
            className="quiet"
            aria-label="Open settings"
            aria-expanded={panelOpen}
            onClick={() => setPanelOpen(true)}
          >
            <svg viewBox="0 0 24 24" width="20" height="20" aria-hidden="true">
              <path d="M4 8h9M19 8h1M4 16h1M11 16h9" stroke="currentColor" strokeWidth="2" strokeLinecap="round" />
              <circle cx="16" cy="8" r="2.5" fill="none" stroke="currentColor" strokeWidth="2" />
              <circle cx="8" cy="16" r="2.5" fill="none" stroke="currentColor" strokeWidth="2" />
            </svg>
            Settings
          </button>
        </header>
      )}
      <main className="stage" inert={isPhoneCovered}>
        <iframe
          ref={phone}
          className={screen === 'Gallery' ? 'phone phone-wide' : 'phone'}
          title="Phone"
          src={address}
          allow="clipboard-read; clipboard-write"
        />
      </main>
      {isPhoneCovered && <div className="backdrop" aria-hidden="true" onClick={() => setPanelOpen(false)} />}
      {host && (!isNarrow || panelOpen) && (
        <SettingsPanel host={host} onClose={isNarrow ? () => setPanelOpen(false) : undefined} />
      )}
    </div>
  );
}
