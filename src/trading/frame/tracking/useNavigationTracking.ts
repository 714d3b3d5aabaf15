import { type ParamListBase, useNavigationContainerRef } from '@react-navigation/native';
import { useRef } from 'react';
import { useSegment } from '~/design-system';
import { deviceInfo } from '~/platform/deviceInfo';
import { useAccount } from '../../data/account/AccountProvider';
import { addNavigationBreadcrumb } from '../../data/tracking/addNavigationBreadcrumb';
import { type ScreenViewEvent, trackingEvents } from './trackingEvents';

/** The parameters of these say nothing of the user's way, or hold whole articles. */
const routesWithoutParameters = new Set(['ModalDrawer', 'NewsDetail']);

/** What may leave the app of a route's parameters: plain values, no records and no callbacks. */
function getTrackableParameters(route: string, parameters: object = {}): ScreenViewEvent['properties'] {
  if (routesWithoutParameters.has(route)) return {};
  return Object.fromEntries(
    Object.entries(parameters).filter(([, value]) => ['string', 'number', 'boolean'].includes(typeof value)),
  );
}

/** Tells crash reporting and the analytics which screens the user sees. For the navigation container. */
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
      // An event that is lost isn't worth a word.
      if (viewEvent)
        track({ event: viewEvent.event, properties: { ...viewEvent.properties, ...properties } }).catch(
          () => undefined,
        );
    },
  };
}
