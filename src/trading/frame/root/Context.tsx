/*
 * Builds root components: `Context` takes a component and returns one that renders it inside the
 * shared providers and passes its props through. The nesting order matters, as
 * `TradingAnalyticsProvider` reads the environment and therefore has to be below
 * `EnvironmentProvider`. Call `Context` at module level, as each call creates a new component
 * type, and a call during rendering would remount the whole tree.
 */
import { type ComponentType, type ReactNode } from 'react';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { SegmentProvider } from '~/design-system';
import { useAuth } from '~/app-shell/auth';
import { deviceInfo } from '~/platform/deviceInfo';
import { QueryCacheProvider } from '~/platform/QueryCacheProvider';
import { EnvironmentProvider, useEnvironment } from '../../data/environment/useEnvironment';
import { GraphQLProvider } from '../../data/graphql/GraphQLProvider';
import { LocaleProvider } from '../../data/locale/LocaleProvider';
import { ModuleWrapper } from '../account/ModuleWrapper';
import { PushNotificationRegistrationProvider } from '../account/PushNotificationRegistrationProvider';

/**
 * Wraps a root component in the providers that all trading screens need. The app configuration has to be provided
 * separately.
 */
export const Context = <Props extends object>(Component: ComponentType<Props>) =>
  function TradingRoot(props: Props) {
    // `emptyWindowMetrics` is declared further down. That works because it's read when the root
    // renders, not when `Context` is called.
    return (
      <EnvironmentProvider>
        <LocaleProvider>
          <SafeAreaProvider initialMetrics={initialWindowMetrics ?? emptyWindowMetrics}>
            <TradingAnalyticsProvider>
              <QueryCacheProvider>
                <GraphQLProvider>
                  <PushNotificationRegistrationProvider>
                    <ModuleWrapper>
                      <Component {...props} />
                    </ModuleWrapper>
                  </PushNotificationRegistrationProvider>
                </GraphQLProvider>
              </QueryCacheProvider>
            </TradingAnalyticsProvider>
          </SafeAreaProvider>
        </LocaleProvider>
      </EnvironmentProvider>
    );
  };

/**
 * In browsers, the window is measured after the first render. These initial values let the screens render without
 * waiting for it.
 */
const emptyWindowMetrics = {
  frame: { x: 0, y: 0, width: 0, height: 0 },
  insets: { top: 0, left: 0, right: 0, bottom: 0 },
};

/**
 * A component of its own, because `TradingRoot` renders `EnvironmentProvider` itself and so can't
 * read that provider's value with a hook.
 */
function TradingAnalyticsProvider({ children }: { children: ReactNode }) {
  const { getAccessToken } = useAuth();
  const { segment } = useEnvironment();
  // `getToken` gets the function instead of a token, so a token can be requested when it's needed.
  return (
    <SegmentProvider device={deviceInfo.platform} url={segment.uri} tag="trading" getToken={getAccessToken}>
      {children}
    </SegmentProvider>
  );
}
