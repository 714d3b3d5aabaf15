import { useEffect, useRef } from 'react';
import { type HostEventHandler } from '~/app-shell/host-messages';
import { onForegroundChange } from '~/platform/appState';
import { useDivisionConfigContext } from '../core/division/DivisionConfigProvider';
import { CryptoActivationModal } from '../crypto-activation/CryptoActivationModal';
import { AccountFunnelWrapper } from '../funnel/AccountFunnelWrapper';
import { HalvixActions, HostEventsProvider } from './HostEventsProvider';
import { MarketingManager, type PortalComponents } from './MarketingManager';
import { useMarketingAccounts } from './useMarketingAccounts';

type Props = {
  /** The page around the strip reads its accounts again. */
  onAccountsChange: () => void;
} & Pick<PortalComponents, 'AddMt5Account'>;

/** A browser has no host to tell that the customer is back, from the tax form's tab for example. */
function useBrowserTabEvents() {
  const listenerRef = useRef<HostEventHandler | undefined>(undefined);
  useEffect(
    () =>
      onForegroundChange(
        (isInForeground) => isInForeground && listenerRef.current?.({ type: HalvixActions.APP_FOREGROUND }),
      ),
    [],
  );
  return listenerRef;
}

/** The strip above the accounts of the portal, with the application for an account and the forms of its own. */
export function PortalMarketingManager({ onAccountsChange, AddMt5Account }: Props) {
  const { accounts, newAccountStatus, dismissNewAccountStatus } = useMarketingAccounts(true);
  const tabEvents = useBrowserTabEvents();
  if (!useDivisionConfigContext()) return null;
  return (
    <HostEventsProvider dispatchListenerRef={tabEvents}>
      <MarketingManager
        accounts={accounts}
        showMt5InProgressBanner={newAccountStatus === 'inProgress'}
        showMt5RefreshBanner={newAccountStatus === 'ready'}
        onCryptoAccountCreated={onAccountsChange}
        onAccountsRefresh={() => {
          dismissNewAccountStatus();
          onAccountsChange();
        }}
        portalComponents={{
          AccountFunnel: AccountFunnelWrapper,
          CryptoActivation: CryptoActivationModal,
          AddMt5Account,
        }}
      />
    </HostEventsProvider>
  );
}
