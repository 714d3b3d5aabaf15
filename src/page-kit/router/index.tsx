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
import { useShieldAfterClosing } from '~/design-system';
import { useHostType } from '../host-type';
import { createUrlHistory } from './createUrlHistory';
import { createMemoryHistory, type NavigateOptions, type PageHistory } from './pageHistory';
import { toPortalPath } from './toPortalPath';

export { ERROR_PATH, type PageLocation, type NavigateOptions } from './pageHistory';

const HistoryContext = createContext<PageHistory>(createMemoryHistory());

type RouterProps = {
  /** Base path of this router's pages. If omitted, the pages don't change the browser's URL. */
  base?: string;
  /** Initial path. Only used if `base` is omitted. */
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
 * wouter decodes a path once, except for reserved characters such as slashes. The path is therefore encoded a second
 * time here, and `useParams` decodes the rest.
 */
const createMatchedPathHook = (history: PageHistory) =>
  function useMatchedPath(): [string, PageHistory['navigate']] {
    const { pathname } = useSyncExternalStore(history.subscribe, history.current);
    return [pathname.replaceAll('%', '%25'), history.navigate];
  };

/** Pages stay mounted if only the parameters in their path change. */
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

/** Prevents an accidental second tap from pressing something on the next page. */
function RoutePage({ children }: { children: ReactNode }) {
  useShieldAfterClosing(true);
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

/** Returns a function that opens a page. In the portal, it adds the prefix "/funding" to the paths of funding pages. */
export function useNavigate() {
  const history = useContext(HistoryContext);
  const isPortal = useHostType() === 'portal';
  // Memoised, because callers use the function as an effect dependency.
  return useCallback(
    (path: string, options?: NavigateOptions) => history.navigate(isPortal ? toPortalPath(path) : path, options),
    [history, isPortal],
  );
}

export const useGoBack = () => useContext(HistoryContext).back;

/**
 * Returns a function that runs an action which closes all pages, such as signing out: `leave(signOut)`. The function
 * does nothing while a page blocks navigation.
 */
export const useLeaveUnlessBlocked = () => useContext(HistoryContext).leaveUnlessBlocked;

/** Blocks navigation while `isBusy` returns true. `isBusy` is called when the user tries to leave the page. */
export function useBlockNavigationWhile(isBusy: () => boolean) {
  const history = useContext(HistoryContext);
  useEffect(() => history.blockWhile(isBusy), [history, isBusy]);
}
