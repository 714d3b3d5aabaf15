import { useEffect, useState } from 'react';
import { Spinner } from '~/design-system';
import { useAppConfig } from '~/app-shell/trading-config';
import { runAfter } from '~/platform/clock';
import { crashReporting } from '~/platform/crashReporting';
import { AccountProvider, useAccount } from '../../data/account/AccountProvider';
import { useUserExtendedQuery } from '../../data/account/useUserExtendedQuery';
import { InstrumentsServiceProvider } from '../../data/instruments/InstrumentsServiceProvider';
import { navigationStore$ } from '../../data/navigation/navigationStore';
import { initMonitoring } from '../../data/tracking/initMonitoring';
import { useAdjust } from '../../data/tracking/useAdjust';
import { RefetchTradingDataOnForeground } from '../account/RefetchTradingDataOnForeground';
import { GlobalToastsProvider } from '../../screen-kit/toasts/GlobalToastsProvider';
import { Context } from './Context';
import './preloadFirstScreenLibraries';
import { Navigation } from './Navigation';
import { AccountUpdateManager, InstrumentStreamManager, PriceStreamManager } from './streamManagers';

initMonitoring();

/** Trading app with the selected account's screens and a drawer for switching accounts. */
export const App = Context(() => {
  const { selectedAccount } = useAppConfig();
  const { data: user } = useUserExtendedQuery();

  const userId = user?.email ? user.id : undefined;
  useEffect(() => {
    if (userId) crashReporting.setUser(userId);
  }, [userId]);

  // Resets the selected lists, so that the next user starts with the favourites and the open positions.
  useEffect(() => () => navigationStore$.setState(navigationStore$.getInitialState()), []);

  return (
    <AccountProvider account={selectedAccount}>
      <AccountAttributionManager />
      <GlobalToastsProvider>
        <InstrumentsServiceProvider>
          <InstrumentStreamManager />
          <PriceStreamManager />
          <AccountUpdateManager />
          <RefetchTradingDataOnForeground />
          <DeferredNavigation />
        </InstrumentsServiceProvider>
      </GlobalToastsProvider>
    </AccountProvider>
  );
});

/**
 * Renders the navigation in a separate task, so that the request for the user's data is sent first. On slow phones,
 * rendering would delay the request.
 */
function DeferredNavigation() {
  const [isReady, setIsReady] = useState(false);
  useEffect(() => runAfter(0, () => setIsReady(true)), []);
  return isReady ? <Navigation /> : <Spinner />;
}

/** Adds the selected account's ID and currency to the events for the marketing attribution service. */
function AccountAttributionManager() {
  const { id: accountId, currency } = useAccount();
  const { setTrackingData } = useAdjust();
  useEffect(() => setTrackingData({ accountId, currency }), [accountId, currency, setTrackingData]);
  return null;
}
