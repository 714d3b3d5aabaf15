export type PageLocation = { pathname: string; search: string; state: unknown };
export type NavigateOptions = { state?: unknown; replace?: boolean };

/** The pages that were visited and the one that shows. */
export type PageHistory = {
  /** The same record until something changes. */
  current: () => PageLocation;
  subscribe: (listener: () => void) => () => void;
  go: (path: string, options?: NavigateOptions) => void;
  /** Gives false when this is the first page. */
  back: () => boolean;
  /** Whatever is pressed, the page stays while this gives true. Gives what ends that. */
  blockWhile: (isBusy: () => boolean) => () => void;
  /** Does what takes all pages away, unless one of them has to stay. */
  leaveUnlessBlocked: (go: () => void) => void;
};

export function parseLocation(path: string, state: unknown, from: string): PageLocation {
  const [, pathname = '', search = ''] = /^([^?#]*)(\?[^#]*)?/.exec(path) ?? [];
  return { pathname: pathname || from, search: search.length > 1 ? search : '', state: state ?? null };
}

/** Pages inside a screen that has no address of its own. */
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
    go: (path, { state, replace } = {}) =>
      show([...(replace ? visited.slice(0, -1) : visited), parseLocation(path, state, current().pathname)]),
    back() {
      const isFirst = visited.length < 2;
      if (!isFirst) show(visited.slice(0, -1));
      return !isFirst;
    },
    // The frame around such pages has their only ways out, and closes them itself.
    blockWhile: () => () => undefined,
    leaveUnlessBlocked: (go) => go(),
  };
}
