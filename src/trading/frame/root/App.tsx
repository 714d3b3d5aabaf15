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

/** The trading app: what the selected account can do, and the drawer that switches accounts. */
export const App = Context(() => {
  const { selectedAccount } = useAppConfig();
  const { data: user } = useUserExtendedQuery();

  const userId = user?.email ? user.id : undefined;
  useEffect(() => {
    if (userId) crashReporting.setUser(userId);
  }, [userId]);

  // Whoever signs in next begins with the favourites and the open positions.
  useEffect(() => () => navigationStore$.setState(navigationStore$.getInitialState()), []);

  return (
    <AccountProvider account={selectedAccount}>
      <AccountAttribution />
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

/** Drawn one task later: on a slow phone the user is asked for before that, not after it. */
function DeferredNavigation() {
  const [isReady, setIsReady] = useState(false);
  useEffect(() => runAfter(0, () => setIsReady(true)), []);
  return isReady ? <Navigation /> : <Spinner />;
}

/** Tells the attribution service whose orders are to come. */
function AccountAttribution() {
  const { id: accountId, currency } = useAccount();
  const { setTrackingData } = useAdjust();
  useEffect(() => setTrackingData({ accountId, currency }), [accountId, currency, setTrackingData]);
  return null;
}
