import {
  createContext,
  type ReactNode,
  useCallback,
  useContext,
  useEffect,
  useState,
  useSyncExternalStore,
} from 'react';
import { Route, Router as MatchingRouter, Switch, useParams as useMatchedParams } from 'wouter';
import { useShieldAfter } from '~/design-system';
import { useHostType } from '../host-type';
import { createUrlHistory } from './createUrlHistory';
import { createMemoryHistory, type NavigateOptions, type PageHistory } from './pageHistory';
import { toPortalPath } from './toPortalPath';

export { type PageLocation, type NavigateOptions } from './pageHistory';

const HistoryContext = createContext<PageHistory>(createMemoryHistory());

type RouterProps = {
  /** Path at which the pages of this router start. If omitted, the pages don't change the browser's URL. */
  base?: string;
  /** First page if there is no URL. */
  start?: string;
  children: ReactNode;
};

export function Router({ base, start, children }: RouterProps) {
  const [history] = useState(() => (base === undefined ? createMemoryHistory(start) : createUrlHistory(base)));
  const [useMatchedPath] = useState(() => createMatchedPathHook(history));
  return (
    <HistoryContext value={history}>
      <MatchingRouter hook={useMatchedPath}>{children}</MatchingRouter>
    </HistoryContext>
  );
}

/**
 * wouter decodes a path once, except for slashes. So it gets a path that is encoded twice, and `useParams` decodes the
 * rest.
 */
const createMatchedPathHook = (history: PageHistory) =>
  function useMatchedPath(): [string, PageHistory['go']] {
    const { pathname } = useSyncExternalStore(history.subscribe, history.current);
    return [pathname.replaceAll('%', '%25'), history.go];
  };

/** The page stays mounted if only the parameters of its path change. */
export type PageRoute = { path: string; page: ReactNode };

/** Renders the first page whose path matches, for example `/deposit/:accountId?`. */
export const Routes = ({ routes, otherwise }: { routes: readonly PageRoute[]; otherwise?: ReactNode }) => (
  <Switch>
    {routes.map(({ path, page }) => (
      <Route key={path} path={path}>
        <RoutePage>{page}</RoutePage>
      </Route>
    ))}
    <Route>
      <RoutePage>{otherwise}</RoutePage>
    </Route>
  </Switch>
);

/** Ignores an accidental second tap on the element that has opened this page. */
function RoutePage({ children }: { children: ReactNode }) {
  useShieldAfter(true);
  return children;
}

export function useLocation() {
  const history = useContext(HistoryContext);
  return useSyncExternalStore(history.subscribe, history.current);
}

/** Returns the decoded parameters from the page's path. */
export function useParams<Name extends string>(): Partial<Record<Name, string>> {
  const params = Object.entries(useMatchedParams() as Record<string, string | undefined>);
  return Object.fromEntries(params.map(([name, value]) => [name, value && decodeParam(value)])) as Partial<
    Record<Name, string>
  >;
}

function decodeParam(value: string) {
  try {
    return decodeURIComponent(value);
  } catch {
    return value;
  }
}

/** Returns the function that opens a page. In the portal, it adds "/funding" to the paths of the funding pages. */
export function useNavigate() {
  const history = useContext(HistoryContext);
  const isPortal = useHostType() === 'portal';
  // Callers use the function in the dependencies of their effects.
  return useCallback(
    (path: string, options?: NavigateOptions) => history.go(isPortal ? toPortalPath(path) : path, options),
    [history, isPortal],
  );
}

/** Returns the function that opens the previous page. It returns false if there is none. */
export const useGoBack = () => useContext(HistoryContext).back;

/**
 * Returns a function that runs actions such as signing out, which close all pages: `leave(signOut)`. It does nothing
 * while a page blocks the navigation.
 */
export const useLeaveUnlessBlocked = () => useContext(HistoryContext).leaveUnlessBlocked;

/** Blocks the navigation while `isBusy` returns true. It is called when the user tries to leave the page. */
export function useBlockNavigationWhile(isBusy: () => boolean) {
  const history = useContext(HistoryContext);
  useEffect(() => history.blockWhile(isBusy), [history, isBusy]);
}
