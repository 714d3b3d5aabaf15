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
  /** Where the browser's address begins to be ours. Without it the pages have no address outside the screen. */
  base?: string;
  /** The first page where there is no address. */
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

/** The matching decodes a path once, but not its slashes; so it gets one that is encoded twice, and we decode. */
const createMatchedPathHook = (history: PageHistory) =>
  function useMatchedPath(): [string, PageHistory['go']] {
    const { pathname } = useSyncExternalStore(history.subscribe, history.current);
    return [pathname.replaceAll('%', '%25'), history.go];
  };

/** A page stays mounted while only the parameters of its path change. */
export type PageRoute = { path: string; page: ReactNode };

/** The first page whose path fits: `/deposit/:accountId?`. */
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

/** The second tap on what leads on from it presses nothing on the next one. */
function RoutePage({ children }: { children: ReactNode }) {
  useShieldAfter(true);
  return children;
}

export function useLocation() {
  const history = useContext(HistoryContext);
  return useSyncExternalStore(history.subscribe, history.current);
}

/** The values in the path of the page, as they were before they were encoded. */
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

/** Opens a page. In the portal the pages of funding lie below "/funding", whoever names them. */
export function useNavigate() {
  const history = useContext(HistoryContext);
  const isPortal = useHostType() === 'portal';
  // Callers keep it in their effects.
  return useCallback(
    (path: string, options?: NavigateOptions) => history.go(isPortal ? toPortalPath(path) : path, options),
    [history, isPortal],
  );
}

/** Shows the page before this one; gives false where there is none. */
export const useGoBack = () => useContext(HistoryContext).back;

/** For what takes all pages away: `leave(signOut)`. While a page has to stay, nothing happens. */
export const useLeaveUnlessBlocked = () => useContext(HistoryContext).leaveUnlessBlocked;

/** Keeps the page while `isBusy` gives true: it answers at the moment of the press. */
export function useBlockNavigationWhile(isBusy: () => boolean) {
  const history = useContext(HistoryContext);
  useEffect(() => history.blockWhile(isBusy), [history, isBusy]);
}
