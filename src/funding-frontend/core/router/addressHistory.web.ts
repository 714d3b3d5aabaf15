import { locationOf, type PageHistory, type PageLocation } from './pageHistory';

/** The browser's address below the base. */
export function addressHistory(base: string): PageHistory {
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
  return {
    current: () => location,
    subscribe(listener) {
      if (!listeners.size) window.addEventListener('popstate', update);
      listeners.add(listener);
      return () => {
        listeners.delete(listener);
        if (!listeners.size) window.removeEventListener('popstate', update);
      };
    },
    go(path, { state = null, replace } = {}) {
      const { pathname, search } = locationOf(path, state, location.pathname);
      window.history[replace ? 'replaceState' : 'pushState'](state, '', base + pathname + search);
      update();
    },
    back() {
      window.history.back();
      return true;
    },
  };
}
