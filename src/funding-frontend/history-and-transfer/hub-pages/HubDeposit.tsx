import { type ComponentProps, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import { FundingDivision, useLocation } from '~/page-kit';
import { FundingSource } from '../../core/api/FundingApiContext';
import { commonMessages } from '../../core/locales/commonMessages';
import { useDivisionConfig } from '../../core/user/DivisionConfigProvider';
import { useCurrentUser } from '../../core/user/UserProvider';
import { Deposit } from '../../deposit/Deposit';
import { FundingInvestBanner } from '../../deposit/FundingInvestBanner';
import { recreateDepositState } from '../../deposit/recreateDepositState';
import { DepositMode } from '../../payment-methods/DepositConfig';
import { headingAlignedStyle, HubPage } from '../../flow/HubPage';
import { UpgradeProfileCard } from './UpgradeProfileCard';
import { FundingHubTab, useFundingInHub } from './useFundingInHub';

type OwnDepositProps = 'mode' | 'source' | 'initialState' | 'initialAccountId' | 'onTradingAccountChange';

type Props = Omit<ComponentProps<typeof Deposit>, OwnDepositProps | 'setSingleContainer'> & {
  /** Called after a fatal error. If omitted, the error page opens. */
  onCriticalError?: (code?: unknown) => void;
};

/**
 * Portal page for deposits. In the one-step flow, the page is wider, because the payment is shown next to the selection
 * of account and method. When only the last step is shown, the page is as narrow as in other flows.
 */
export function HubDeposit({ onCriticalError, ...deposit }: Props) {
  const { lang } = useLocale();
  const { pathname, search } = useLocation();
  const { accountId, onAccountIdChange } = useFundingInHub();
  const isOneStep = useDivisionConfig()?.oneStepDepositFlow;
  const isUpgradeOffered = useCurrentUser()?.division_id === FundingDivision.KGM;
  const [isSingle, setIsSingle] = useState(false);
  const isWide = isOneStep && !isSingle;
  return (
    <HubPage
      title={lang(commonMessages.deposit)}
      maxWidth={isWide ? 1080 : 600}
      messages="banner"
      requiredData={['user', 'config']}
      onCriticalError={onCriticalError}
    >
      {/* Separate container, because the deposit fills its parent and other content follows. */}
      <View style={[styles.deposit, !isWide && headingAlignedStyle]}>
        <Deposit
          {...deposit}
          mode={DepositMode.WebApp}
          source={FundingSource.HUB}
          initialState={recreateDepositState(pathname, new URLSearchParams(search))}
          initialAccountId={accountId}
          onTradingAccountChange={(account) => onAccountIdChange(account, FundingHubTab.Deposit)}
          setSingleContainer={setIsSingle}
        />
      </View>
      {!isOneStep && <FundingInvestBanner isHub />}
      {isUpgradeOffered && <UpgradeProfileCard />}
    </HubPage>
  );
}

const styles = StyleSheet.create({
  // Keeps the open payment method list above the banners below.
  deposit: { zIndex: 1 },
});
