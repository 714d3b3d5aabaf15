import { type DispatchListenerRef } from '~/app-shell/host-messages';
import { ZoneProvider } from '~/design-system/hub';
import { useOperatingSystem } from '~/page-kit';
import { AppMode } from '../core/bootstrap/HalvixProvider';
import { useDivisionConfigContext } from '../core/division/DivisionConfigProvider';
import { type HubDivisionConfig } from '../core/division/HubDivisionConfig';
import { useFunnelStatusContext } from '../funnel/FunnelStatusProvider';
import { HostEventsProvider } from './HostEventsProvider';
import { MarketingManager } from './MarketingManager';
import { useMarketingAccounts } from './useMarketingAccounts';

export type HalvixMarketingManagerProps = {
  onActivateCrypto?: () => void;
  onCryptoAccountCreated?: () => void;
  onActivateMT5: () => void;
  onActivateShareCFDs?: () => void;
  onContainerHeightChange?: (height: number) => void;
  onCfdFunnelReload?: () => void;
  onAccountsRefresh?: () => void;
  dispatchListenerRef?: DispatchListenerRef;
  accountListOpened?: boolean;
};

/** Version of the MT5 features in this app. Divisions can require a minimum version. */
const MT5_FEATURE_VERSION = 6;

/**
 * Returns whether the app supports the MT5 features that the division requires. `null` means no minimum version, while
 * `undefined` means that the division offers no MT5 accounts.
 */
export const canOfferMt5 = ({ mt5 }: HubDivisionConfig) =>
  mt5?.mt5HalvixEligibleVersion !== undefined && Number(mt5.mt5HalvixEligibleVersion) <= MT5_FEATURE_VERSION;

/**
 * Promotions and the progress of account applications, shown above the app's accounts list. Renders nothing until all
 * data has loaded.
 */
export function HalvixMarketingManager({
  dispatchListenerRef,
  accountListOpened = false,
  onAccountsRefresh = () => undefined,
  ...host
}: HalvixMarketingManagerProps) {
  const divisionConfig = useDivisionConfigContext();
  const [funnelStatus] = useFunnelStatusContext();
  const isIos = useOperatingSystem() === 'ios';
  const { accounts, newAccountStatus } = useMarketingAccounts(accountListOpened || !isIos);
  if (!accounts || !divisionConfig || !funnelStatus || !newAccountStatus) return null;
  return (
    <HostEventsProvider dispatchListenerRef={dispatchListenerRef}>
      {/* Breakpoints depend on the container instead of the window, because the accounts list can be in a narrow
          drawer. */}
      <ZoneProvider ignoreHeight>
        <MarketingManager
          {...host}
          appMode={AppMode.Halvix}
          accounts={accounts}
          isMt5Eligible={canOfferMt5(divisionConfig)}
          showMt5InProgressBanner={newAccountStatus === 'inProgress'}
          showMt5RefreshBanner={newAccountStatus === 'ready'}
          onAccountsRefresh={onAccountsRefresh}
        />
      </ZoneProvider>
    </HostEventsProvider>
  );
}
