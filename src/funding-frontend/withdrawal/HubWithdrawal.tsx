import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import { GridBasis } from '~/design-system/funding';
import { FundingSource } from '../core/api/FundingApiContext';
import { commonMessages } from '../core/locales/commonMessages';
import { HubPage } from '../ui-kit/HubPage';
import { Withdrawal } from './Withdrawal';
import { WithdrawalMode } from './WithdrawalConfig';

type Props = {
  /** Without it, a failure that ends the page leads to the error page. */
  onErrorHandlingProviderError?: (code?: unknown) => void;
};

/** The withdrawal of the portal. */
export function HubWithdrawal({ onErrorHandlingProviderError }: Props) {
  const { lang } = useLocale();
  return (
    <HubPage
      title={lang(commonMessages.withdraw)}
      messages="banner"
      waitsFor={['user', 'config', 'rollouts']}
      onCriticalError={onErrorHandlingProviderError}
    >
      <View style={styles.flow}>
        <Withdrawal mode={WithdrawalMode.WebApp} source={FundingSource.HUB} />
      </View>
    </HubPage>
  );
}

// The steps keep a distance from the edges of a phone; here they stand in line with the heading.
const styles = StyleSheet.create({ flow: { marginHorizontal: -2 * GridBasis } });
