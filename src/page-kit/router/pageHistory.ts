export type PageLocation = { pathname: string; search: string; state: unknown };
export type NavigateOptions = { state?: unknown; replace?: boolean };

/** Opened if a page can't be loaded. */
export const ERROR_PATH = '/error';

export type PageHistory = {
  /** Returns the same object until the location changes. */
  current: () => PageLocation;
  subscribe: (listener: () => void) => () => void;
  navigate: (path: string, options?: NavigateOptions) => void;
  /** Returns false if there is no previous page. Always returns true for a history that uses the browser's URL. */
  back: () => boolean;
  /** Keeps the user on the page while `isBusy` returns true. Returns a function that removes the block. */
  blockWhile: (isBusy: () => boolean) => () => void;
  /** Runs an action that closes all pages, unless one of them blocks navigation. */
  leaveUnlessBlocked: (action: () => void) => void;
};

export function parseLocation(path: string, state: unknown, from: string): PageLocation {
  const [, pathname = '', search = ''] = /^([^?#]*)(\?[^#]*)?/.exec(path) ?? [];
  return { pathname: pathname || from, search: search.length > 1 ? search : '', state: state ?? null };
}

/** Creates a history that is only kept in memory, for pages that don't change the browser's URL. */
export function createMemoryHistory(start = '/'): PageHistory {
  const listeners = new Set<() => void>();
  let visited = [parseLocation(start, null, '/')];
  const current = () => visited.at(-1)!;
  const show = (pages: PageLocation[]) => {
    visited = pages;
    listeners.forEach((listener) => listener());
  };
  return {
    current,
    subscribe(listener) {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
    navigate: (path, { state, replace } = {}) =>
      show([...(replace ? visited.slice(0, -1) : visited), parseLocation(path, state, current().pathname)]),
    back() {
      const isFirst = visited.length < 2;
      if (!isFirst) show(visited.slice(0, -1));
      return !isFirst;
    },
    // Navigation is never blocked here, because only the surrounding screen has buttons that leave these pages. It
    // disables these buttons itself.
    blockWhile: () => () => undefined,
    leaveUnlessBlocked: (action) => action(),
  };
}
