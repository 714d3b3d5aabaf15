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
  /** Called when the parent has to reload its accounts. */
  onAccountsChange: () => void;
} & Pick<PortalComponents, 'AddMt5Account'>;

/**
 * Simulates the host's foreground event when the user returns to the browser tab, for example from the tax form.
 * Returns the ref for the event handler.
 */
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

/** Promotions and the progress of account applications, shown above the portal's accounts. */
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
