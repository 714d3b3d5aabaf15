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

/** What this app is able to do with MT5 accounts. */
const MT5_FEATURE_VERSION = 6;

/** A missing number is none, but a null counts as 0. */
export const canOfferMt5 = ({ mt5 }: HubDivisionConfig) =>
  mt5?.mt5HalvixEligibleVersion !== undefined && Number(mt5.mt5HalvixEligibleVersion) <= MT5_FEATURE_VERSION;

/** The strip above the accounts list of the app. Nothing shows until all it depends on is known. */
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
      {/* In a wide window the accounts list is a narrow drawer. */}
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
