import { type PageHistory, type PageLocation, parseLocation } from './pageHistory';

/** The browser's address below the base. */
export function createUrlHistory(base: string): PageHistory {
  const listeners = new Set<() => void>();
  const read = (): PageLocation => {
    const { pathname, search } = window.location;
    const isBelow = pathname === base || pathname.startsWith(`${base}/`);
    return { pathname: (isBelow && pathname.slice(base.length)) || '/', search, state: window.history.state };
  };
  let location = read();
  const update = () => {
    location = read();
    listeners.forEach((listener) => listener());
  };
  const reasonsToStay = new Set<() => boolean>();
  const hasToStay = () => [...reasonsToStay].some((isBusy) => isBusy());
  const follow = () => {
    // The browser has already left the entry, so the page gets it back.
    if (hasToStay()) window.history.pushState(location.state, '', base + location.pathname + location.search);
    else update();
  };
  /** Closing or reloading can't be kept from happening; the browser asks whether it is meant. */
  const warn = (event: BeforeUnloadEvent) => {
    if (hasToStay()) event.preventDefault();
  };
  return {
    current: () => location,
    subscribe(listener) {
      if (!listeners.size) window.addEventListener('popstate', follow);
      listeners.add(listener);
      return () => {
        listeners.delete(listener);
        if (!listeners.size) window.removeEventListener('popstate', follow);
      };
    },
    go(path, { state = null, replace } = {}) {
      if (hasToStay()) return;
      const { pathname, search } = parseLocation(path, state, location.pathname);
      // As with any link of a browser: whoever presses it twice needs one step back.
      const isThere = pathname === location.pathname && search === location.search;
      window.history[replace || isThere ? 'replaceState' : 'pushState'](state, '', base + pathname + search);
      update();
    },
    back() {
      window.history.back();
      return true;
    },
    blockWhile(isBusy) {
      if (!reasonsToStay.size) window.addEventListener('beforeunload', warn);
      reasonsToStay.add(isBusy);
      return () => {
        reasonsToStay.delete(isBusy);
        if (!reasonsToStay.size) window.removeEventListener('beforeunload', warn);
      };
    },
    leaveUnlessBlocked(go) {
      if (!hasToStay()) go();
    },
  };
}
