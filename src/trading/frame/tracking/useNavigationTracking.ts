import { type ParamListBase, useNavigationContainerRef } from '@react-navigation/native';
import { useRef } from 'react';
import { useSegment } from '~/design-system';
import { deviceInfo } from '~/platform/deviceInfo';
import { useAccount } from '../../data/account/AccountProvider';
import { addNavigationBreadcrumb } from '../../data/tracking/addNavigationBreadcrumb';
import { type ScreenViewEvent, trackingEvents } from './trackingEvents';

/** Routes whose parameters aren't tracked, because they are irrelevant or contain whole articles. */
const routesWithoutParameters = new Set(['ModalDrawer', 'NewsDetail']);

/** Returns the route parameters that may be sent to analytics. Skips objects and callbacks. */
function getTrackableParameters(route: string, parameters: object = {}): ScreenViewEvent['properties'] {
  if (routesWithoutParameters.has(route)) return {};
  return Object.fromEntries(
    Object.entries(parameters).filter(([, value]) => ['string', 'number', 'boolean'].includes(typeof value)),
  );
}

/**
 * Reports the current screen to crash reporting and analytics. The returned values are props for the navigation
 * container.
 */
export function useNavigationTracking() {
  const ref = useNavigationContainerRef<ParamListBase>();
  const { track } = useSegment();
  const { isLiveAccount, experience } = useAccount();
  const lastRouteName = useRef<string>(undefined);

  return {
    ref,
    onReady: () => {
      lastRouteName.current = ref.getCurrentRoute()?.name;
    },
    onStateChange: () => {
      const route = ref.getCurrentRoute();
      if (!route || route.name === lastRouteName.current) return;
      lastRouteName.current = route.name;
      const properties = {
        ...getTrackableParameters(route.name, route.params),
        isLiveAccount,
        platform: deviceInfo.platform,
      };
      addNavigationBreadcrumb(route.name, properties);
      const viewEvent = trackingEvents(route.name, experience ?? 'SPOT');
      // Errors are ignored, because a lost analytics event doesn't affect the user.
      if (viewEvent)
        track({ event: viewEvent.event, properties: { ...viewEvent.properties, ...properties } }).catch(
          () => undefined,
        );
    },
  };
}
