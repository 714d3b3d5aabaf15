/*
 * Wraps the bank account list and the page for adding an account in the portal's `HubPage`. The
 * list shows its messages inline, while the create page uses a banner and names the user and the
 * configuration as required data. `CreateBankAccount` takes an optional country from the
 * navigation state, passes it on as props and reports the page view.
 */
import { useEffect, useEffectEvent } from 'react';
import { useLocation } from '~/page-kit';
import { useAnalytics } from '../core/analytics/AnalyticsProvider';
import { events } from '../core/analytics/events';
import { RolloutProvider } from '../core/user/RolloutProvider';
import { HubPage, type HubPageProps } from '../flow/HubPage';
import { OverlayProvider } from '../ui-kit/OverlayProvider';
import { CreateBankAccountParameters } from './create/CreateBankAccountParameters';
import { BankAccountPage } from './page/BankAccountPage';

type Props = Pick<HubPageProps, 'onCriticalError'>;

/** Includes a `RolloutProvider`, because the portal may not have one. */
export const HubBankAccountsProfiles = ({ onCriticalError, isNotRFFUser }: Props & { isNotRFFUser?: boolean }) => (
  <RolloutProvider>
    <OverlayProvider>
      <HubPage messages="inline" onCriticalError={onCriticalError}>
        <BankAccountPage isHub isNotRFFUser={isNotRFFUser} />
      </HubPage>
    </OverlayProvider>
  </RolloutProvider>
);

export const HubCreateBankAccount = ({ onCriticalError }: Props) => (
  <HubPage messages="banner" requiredData={['user', 'config']} onCriticalError={onCriticalError}>
    <CreateBankAccount />
  </HubPage>
);

type CountryPreselection = { preselectedCountry?: string; isCountrySelectDisabled?: boolean };

/** Page for adding a bank account. The country can be preselected in the navigation state. */
export function CreateBankAccount() {
  const { track } = useAnalytics();
  const { state } = useLocation();
  // Navigation state can be null, for example when the page is opened directly, and destructuring
  // null would throw. Both values are then undefined.
  const { preselectedCountry, isCountrySelectDisabled } = (state ?? {}) as CountryPreselection;
  const reportView = useEffectEvent(() => void track(events.BANK_ACCOUNT_CREATE_PAGE, undefined, { location: state }));
  // Runs on mount only, so a later change of the navigation state doesn't count as another view.
  useEffect(() => reportView(), []);
  return (
    <CreateBankAccountParameters
      preselectedCountry={preselectedCountry}
      isCountrySelectDisabled={isCountrySelectDisabled}
    />
  );
}
