import { ERROR_PATH, type PageHistory, type PageLocation, parseLocation } from './pageHistory';

/** Creates a history that uses the browser's URL. Its paths are relative to the base path. */
export function createUrlHistory(base: string): PageHistory {
  const listeners = new Set<() => void>();
  const readLocation = (): PageLocation => {
    const { pathname, search } = window.location;
    const isBelow = pathname === base || pathname.startsWith(`${base}/`);
    return { pathname: (isBelow && pathname.slice(base.length)) || '/', search, state: window.history.state };
  };
  let location = readLocation();
  const update = (newLocation = readLocation()) => {
    location = newLocation;
    listeners.forEach((listener) => listener());
  };
  const blockers = new Set<() => boolean>();
  const isBlocked = () => [...blockers].some((isBusy) => isBusy());
  const handlePopState = () => {
    // The browser has already left the history entry, so this adds it again.
    if (isBlocked()) window.history.pushState(location.state, '', base + location.pathname + location.search);
    else update();
  };
  /** Loads the failed page again if the browser restores the error page from its cache. */
  const handlePageShow = ({ persisted }: PageTransitionEvent) => {
    if (persisted && location.pathname === ERROR_PATH) window.location.reload();
  };
  /** A page can't prevent the browser from closing or reloading it, but the browser asks the user to confirm. */
  const handleBeforeUnload = (event: BeforeUnloadEvent) => {
    if (isBlocked()) event.preventDefault();
  };
  return {
    current: () => location,
    subscribe(listener) {
      if (!listeners.size) {
        window.addEventListener('popstate', handlePopState);
        window.addEventListener('pageshow', handlePageShow);
      }
      listeners.add(listener);
      return () => {
        listeners.delete(listener);
        if (listeners.size) return;
        window.removeEventListener('popstate', handlePopState);
        window.removeEventListener('pageshow', handlePageShow);
      };
    },
    navigate(path, { state = null, replace } = {}) {
      if (isBlocked()) return;
      const newLocation = parseLocation(path, state, location.pathname);
      // The error page has no URL or history entry of its own, so if the user reloads it or returns to it, the browser
      // loads the failed page again. This includes pages that the user left while they were loading, because browsers
      // then cancel all requests.
      if (newLocation.pathname === ERROR_PATH) {
        update(newLocation);
        return;
      }
      const { pathname, search } = newLocation;
      const previous = readLocation();
      // As with any link, reopening the current page doesn't add a history entry.
      const isCurrentPage = pathname === previous.pathname && search === previous.search;
      window.history[replace || isCurrentPage ? 'replaceState' : 'pushState'](state, '', base + pathname + search);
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
