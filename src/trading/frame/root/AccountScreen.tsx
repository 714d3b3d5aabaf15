import { useEffect } from 'react';
import { Spinner } from '~/design-system';
import { useAccount } from '../../data/account/AccountProvider';
import { useUserExtendedQuery } from '../../data/account/useUserExtendedQuery';
import { subscriptionStore$ } from '../../data/prices/subscriptionStore';
import { useIsDisabled } from '../../data/account/useIsDisabled';
import { MaintenanceWindow } from '../maintenance/MaintenanceWindow';
import { useMaintenanceWindow } from '../../data/account/useMaintenanceWindow';
import { Navigation as MarginNavigation } from '../margin/Navigation';
import { Navigation as SpotNavigation } from '../spot/Navigation';
import { useFirstListAhead } from './useFirstListAhead';

/** What the whole app shows: the selected account's kind decides. */
export function AccountScreen() {
  const { id, type, experience } = useAccount();
  const { data: user } = useUserExtendedQuery();
  const isDisabled = useIsDisabled();
  const maintenance = useMaintenanceWindow();

  // The instruments that one account's screens asked for aren't streamed for the next.
  useEffect(() => () => subscriptionStore$.setState(subscriptionStore$.getInitialState(), true), []);

  const hasAsked = useFirstListAhead();
  const isOnItsWay = id ? !hasAsked : !user || user.accounts.length > 0;
  if (!maintenance || isOnItsWay) return <Spinner />;
  if (type && maintenance.currentMaintenance?.maintenanceTypes?.includes(type)) return <MaintenanceWindow />;
  return experience === 'MARGIN' ? <MarginNavigation isDisabled={isDisabled} /> : <SpotNavigation />;
}
