/*
 * Mounts the withdrawal flow as a hub page in web app mode, with the hub as its analytics source.
 * `HubPage` receives the title, the names of the required data and the handler for critical
 * errors, while `Withdrawal` runs the flow itself. No account is preselected through the props
 * here.
 */
import { View } from 'react-native';
import { useLocale } from '~/design-system';
import { FundingSource } from '../core/api/FundingApiContext';
import { commonMessages } from '../core/locales/commonMessages';
import { headingAlignedStyle, HubPage } from '../flow/HubPage';
import { Withdrawal } from './Withdrawal';
import { WithdrawalMode } from './WithdrawalConfig';

type Props = {
  /** Called after a fatal error. If omitted, the error page opens. */
  onErrorHandlingProviderError?: (code?: unknown) => void;
};

export function HubWithdrawal({ onErrorHandlingProviderError }: Props) {
  const { lang } = useLocale();
  return (
    <HubPage
      title={lang(commonMessages.withdraw)}
      messages="banner"
      requiredData={['user', 'config']}
      onCriticalError={onErrorHandlingProviderError}
    >
      <View style={headingAlignedStyle}>
        <Withdrawal mode={WithdrawalMode.WebApp} source={FundingSource.HUB} />
      </View>
    </HubPage>
  );
}
