import { View } from 'react-native';
import { useLocale } from '~/design-system';
import { FundingSource } from '../../core/api/FundingApiContext';
import { commonMessages } from '../../core/locales/commonMessages';
import { headingAlignedStyle, HubPage } from '../../flow/HubPage';
import { Transfer } from '../transfer/Transfer';
import { FundingHubTab, useFundingInHub } from './useFundingInHub';

type Props = {
  /** Called after a fatal error. If omitted, the error page opens. */
  onCriticalError?: (code?: unknown) => void;
  /** Called when the user leaves a completed transfer. If omitted, the accounts page opens. */
  onComplete?: () => void;
};

export function HubTransfer({ onCriticalError, onComplete }: Props) {
  const { lang } = useLocale();
  const { accountId, onAccountIdChange } = useFundingInHub();
  return (
    <HubPage
      title={lang(commonMessages.transfer)}
      messages="banner"
      requiredData={['user', 'config']}
      onCriticalError={onCriticalError}
    >
      <View style={headingAlignedStyle}>
        <Transfer
          source={FundingSource.HUB}
          initialAccountId={accountId}
          onSourceAccountChange={(account) => onAccountIdChange(account, FundingHubTab.Transfer)}
          onComplete={onComplete}
        />
      </View>
    </HubPage>
  );
}
