import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import { GridBasis } from '~/design-system/funding';
import { commonMessages } from '../../core/locales/commonMessages';
import { useParams } from '../../core/router';
import { type FundingMessage } from '../../translations';
import { HubPage } from '../../ui-kit/HubPage';
import { ZelmoDeposit } from '../deposit/ZelmoDeposit';

function ZelmoHubPage({ title, children }: { title: FundingMessage; children: ReactNode }) {
  const { lang } = useLocale();
  return (
    <HubPage title={lang(title)}>
      <View style={styles.flow}>{children}</View>
    </HubPage>
  );
}

/** The deposit of the brokerage division in the portal; the address may name the account. */
export const ZelmoHubDeposit = () => (
  <ZelmoHubPage title={commonMessages.deposit}>
    <ZelmoDeposit initialAccountId={useParams<'accountName'>().accountName} />
  </ZelmoHubPage>
);

// The steps keep a distance from the edges of a phone; here they stand in line with the heading.
const styles = StyleSheet.create({ flow: { marginHorizontal: -2 * GridBasis } });
