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

/** Version of the MT5 features that this app supports. */
const MT5_FEATURE_VERSION = 6;

/**
 * Returns whether the app supports the MT5 version that the division requires. A version of null counts as 0, but a
 * missing one means that no MT5 accounts are offered.
 */
export const canOfferMt5 = ({ mt5 }: HubDivisionConfig) =>
  mt5?.mt5HalvixEligibleVersion !== undefined && Number(mt5.mt5HalvixEligibleVersion) <= MT5_FEATURE_VERSION;

/** Marketing strip above the accounts list of the app. Renders nothing until all of its data has been loaded. */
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
      {/* Measures the strip itself, because the accounts list is a narrow drawer in wide windows. */}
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
