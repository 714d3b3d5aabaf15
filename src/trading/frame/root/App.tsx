import { useEffect } from 'react';
import { useAppConfig } from '~/app-shell/trading-config';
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
import './firstScreenLibraries';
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
      <AttributedAccount />
      <GlobalToastsProvider>
        <InstrumentsServiceProvider>
          <InstrumentStreamManager />
          <PriceStreamManager />
          <AccountUpdateManager />
          <RefetchTradingDataOnForeground />
          <Navigation />
        </InstrumentsServiceProvider>
      </GlobalToastsProvider>
    </AccountProvider>
  );
});

/** Tells the attribution service whose orders are to come. */
function AttributedAccount() {
  const { id: accountId, currency } = useAccount();
  const { setTrackingData } = useAdjust();
  useEffect(() => setTrackingData({ accountId, currency }), [accountId, currency, setTrackingData]);
  return null;
}
