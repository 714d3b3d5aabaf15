import { getDrawerStatusFromState } from '@react-navigation/drawer';
import {
  DrawerActions,
  type DrawerNavigationState,
  type NavigationContainerRefWithCurrent,
  type NavigationState,
  type ParamListBase,
  type PartialState,
} from '@react-navigation/native';
import { useEffect } from 'react';
import { registerBackHandler } from '~/platform/backButton';

type State = NavigationState | PartialState<NavigationState>;

/**
 * Returns how many times the user can go back: once for each screen below the current one, once if the first tab isn't
 * selected and once if the drawer is open.
 */
function countBackSteps(state: State | undefined): number {
  if (!state) return 0;
  const { routes, index = 0, type, history } = state;
  const activeRoutes = type === 'stack' ? routes : routes.slice(index, index + 1);
  const ownSteps = (type === 'stack' ? routes.length : (history?.length ?? 1)) - 1;
  return activeRoutes.reduce((steps, route) => steps + countBackSteps(route.state), ownSteps);
}

/** Goes back one step. An open drawer closes first, because it covers everything else. */
function goBack(container: NavigationContainerRefWithCurrent<ParamListBase>) {
  const root = container.getRootState() as DrawerNavigationState<ParamListBase> | undefined;
  if (root && getDrawerStatusFromState(root) === 'open') container.dispatch(DrawerActions.closeDrawer());
  else if (container.canGoBack()) container.goBack();
}

/** Makes the browser's back button go back through the app's screens, without changing the URL. */
export function useBrowserBackButton(container: NavigationContainerRefWithCurrent<ParamListBase>) {
  useEffect(() => {
    const button = registerBackHandler(() => goBack(container));
    const removeListener = container.addListener('state', ({ data }) => button.setSteps(countBackSteps(data.state)));
    return () => {
      removeListener();
      button.stop();
    };
  }, [container]);
}
