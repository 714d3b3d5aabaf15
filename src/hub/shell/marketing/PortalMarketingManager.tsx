import { useDivisionConfigContext } from '../core/division/DivisionConfigProvider';
import { CryptoActivationModal } from '../crypto-activation/CryptoActivationModal';
import { AccountFunnelWrapper } from '../funnel/AccountFunnelWrapper';
import { MarketingManager, type PortalParts } from './MarketingManager';
import { useMarketingAccounts } from './useMarketingAccounts';

type Props = {
  /** The page around the strip reads its accounts again. */
  onAccountsChange: () => void;
} & Pick<PortalParts, 'AddMt5Account'>;

/** The strip above the accounts of the portal, with the application for an account and the forms of its own. */
export function PortalMarketingManager({ onAccountsChange, AddMt5Account }: Props) {
  const { accounts, notice, dismissNotice } = useMarketingAccounts(true);
  if (!useDivisionConfigContext()) return null;
  return (
    <MarketingManager
      accounts={accounts}
      showMt5InProgressBanner={notice === 'inProgress'}
      showMt5RefreshBanner={notice === 'ready'}
      onCryptoAccountCreated={onAccountsChange}
      onAccountsRefresh={() => {
        dismissNotice();
        onAccountsChange();
      }}
      portalParts={{
        AccountFunnel: AccountFunnelWrapper,
        CryptoActivation: CryptoActivationModal,
        AddMt5Account,
      }}
    />
  );
}
