import { type PageHistory, type PageLocation, parseLocation } from './pageHistory';

/** Creates a history that uses the browser's URL. Its paths are relative to the base path. */
export function createUrlHistory(base: string): PageHistory {
  const listeners = new Set<() => void>();
  const readLocation = (): PageLocation => {
    const { pathname, search } = window.location;
    const isBelow = pathname === base || pathname.startsWith(`${base}/`);
    return { pathname: (isBelow && pathname.slice(base.length)) || '/', search, state: window.history.state };
  };
  let location = readLocation();
  const update = () => {
    location = readLocation();
    listeners.forEach((listener) => listener());
  };
  const blockers = new Set<() => boolean>();
  const isBlocked = () => [...blockers].some((isBusy) => isBusy());
  const handlePopState = () => {
    // The browser has already left the history entry, so this adds it again.
    if (isBlocked()) window.history.pushState(location.state, '', base + location.pathname + location.search);
    else update();
  };
  /** A page can't prevent the browser from closing or reloading it, but the browser asks the user to confirm. */
  const handleBeforeUnload = (event: BeforeUnloadEvent) => {
    if (isBlocked()) event.preventDefault();
  };
  return {
    current: () => location,
    subscribe(listener) {
      if (!listeners.size) window.addEventListener('popstate', handlePopState);
      listeners.add(listener);
      return () => {
        listeners.delete(listener);
        if (!listeners.size) window.removeEventListener('popstate', handlePopState);
      };
    },
    navigate(path, { state = null, replace } = {}) {
      if (isBlocked()) return;
      const { pathname, search } = parseLocation(path, state, location.pathname);
      // As with any link, reopening the current page doesn't add a history entry.
      const isCurrentLocation = pathname === location.pathname && search === location.search;
      window.history[replace || isCurrentLocation ? 'replaceState' : 'pushState'](state, '', base + pathname + search);
      update();
    },
    back() {
      window.history.back();
      return true;
    },
    blockWhile(isBusy) {
      if (!blockers.size) window.addEventListener('beforeunload', handleBeforeUnload);
      blockers.add(isBusy);
      return () => {
        blockers.delete(isBusy);
        if (!blockers.size) window.removeEventListener('beforeunload', handleBeforeUnload);
      };
    },
    leaveUnlessBlocked(action) {
      if (!isBlocked()) action();
    },
  };
}
