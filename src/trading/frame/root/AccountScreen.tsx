/*
 * Decides what the selected account shows: a spinner, the maintenance window, or the margin or
 * spot navigation. The checks run in that order, and the later ones rely on the earlier ones,
 * because the maintenance data may still be undefined at first. All hooks run before the first
 * return, so that their order stays the same on each render.
 */
import { useEffect } from 'react';
import { Spinner } from '~/design-system';
import { useAccount } from '../../data/account/AccountProvider';
import { useUserExtendedQuery } from '../../data/account/useUserExtendedQuery';
import { subscriptionStore$ } from '../../data/prices/subscriptionStore';
import { useIsAccountDisabled } from '../../data/account/useIsAccountDisabled';
import { withSafeArea } from '../../screen-kit/device/withSafeArea';
import { MaintenanceWindow } from '../maintenance/MaintenanceWindow';
import { useMaintenanceWindow } from '../../data/account/useMaintenanceWindow';
import { Navigation as MarginNavigation } from '../margin/Navigation';
import { lazyScreen } from '../../screen-kit/navigation/lazyScreen';
import { AccountsDrawerButton } from '../../screen-kit/navigation/AccountsDrawerButton';
import { usePrefetchFirstList } from './usePrefetchFirstList';

const SpotNavigation = lazyScreen(async () => (await import('../spot/Navigation')).Navigation, {
  Header: withSafeArea(() => <AccountsDrawerButton />),
});

/** Shows the selected account's screens, which depend on its type. */
export function AccountScreen() {
  const { id, type, experience } = useAccount();
  const { data: user } = useUserExtendedQuery();
  const isDisabled = useIsAccountDisabled();
  const maintenance = useMaintenanceWindow();

  // Clears the price subscriptions when the user switches accounts.
  useEffect(() => () => subscriptionStore$.setState(subscriptionStore$.getInitialState(), true), []);

  const hasPrefetchStarted = usePrefetchFirstList();
  // With an account ID, the screens wait for the prefetch to start. Without one, they wait for the
  // user: a user with two accounts keeps the spinner until one is selected, whereas a user with
  // none continues to the navigation.
  const isLoading = id ? !hasPrefetchStarted : !user || user.accounts.length > 0;
  if (!maintenance || isLoading) return <Spinner />;
  // Maintenance is matched by account type, so without a type this check is skipped.
  if (type && maintenance.currentMaintenance?.maintenanceTypes?.includes(type)) return <MaintenanceWindow />;
  return experience === 'MARGIN' ? (
    <MarginNavigation isDisabled={isDisabled} />
  ) : (
    <SpotNavigation isDisabled={isDisabled} />
  );
}
