import { type NavigationContainerRef, type ParamListBase } from '@react-navigation/native';
import { useSyncExternalStore } from 'react';
import { GridBasis, ToastPlacement } from '~/design-system';
import { useSafeArea } from '../../screen-kit/device/useSafeArea';

export type ToastPosition = {
  placement: ToastPlacement;
  /** Top, right, bottom and left margin, in grid units. */
  margin: [number, number, number, number];
};

export type NavigationRoutes = Pick<
  NavigationContainerRef<ParamListBase>,
  'addListener' | 'isReady' | 'getCurrentRoute'
>;

const routesWithBottomButtons = new Set(['Ticket', 'ModifyOrder', 'ModifyTrade', 'ReduceTrade']);
/** Tabs whose lists show "Try again" at the bottom if they can't be loaded. */
const tabsWithRetryButton = new Set(['Instruments', 'Portfolio']);

/**
 * Returns a toast position that doesn't cover the tab bar, an order's buttons or a sheet's content. If
 * `isAboveRetryButton` is true, also leaves space for the "Try again" button of a list on the home screen.
 */
export function useToastPosition(routes?: NavigationRoutes, isAboveRetryButton = false): ToastPosition {
  const { top, bottom } = useSafeArea();
  const route = useSyncExternalStore(
    (notify) => routes?.addListener('state', notify) ?? (() => undefined),
    () => (routes?.isReady() && routes.getCurrentRoute()?.name) || '',
  );
  if (route === 'ModalDrawer') return { placement: ToastPlacement.Top, margin: [top / GridBasis, 2, 1, 2] };
  const isRaised = routesWithBottomButtons.has(route) || (isAboveRetryButton && tabsWithRetryButton.has(route));
  const bottomMargin = isRaised ? 15 + bottom / GridBasis : 11;
  return { placement: ToastPlacement.Bottom, margin: [1, 2, bottomMargin, 2] };
}
