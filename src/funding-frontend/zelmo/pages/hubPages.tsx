import { type ReactNode } from 'react';
import { View } from 'react-native';
import { useLocale } from '~/design-system';
import { commonMessages } from '../../core/locales/commonMessages';
import { useParams } from '../../core/router';
import { type FundingMessage } from '../../translations';
import { HubPage, inLineWithHeading } from '../../ui-kit/HubPage';
import { ZelmoDeposit } from '../deposit/ZelmoDeposit';
import { ZelmoTransfer } from '../transfer/ZelmoTransfer';
import { ZelmoWithdrawal } from '../withdrawal/ZelmoWithdrawal';

// The pages of the brokerage division in the portal.

function ZelmoHubPage({ title, children }: { title: FundingMessage; children: ReactNode }) {
  const { lang } = useLocale();
  return (
    <HubPage title={lang(title)}>
      <View style={inLineWithHeading}>{children}</View>
    </HubPage>
  );
}

/** The address may name the account. */
export const ZelmoHubDeposit = () => (
  <ZelmoHubPage title={commonMessages.deposit}>
    <ZelmoDeposit initialAccountId={useParams<'accountName'>().accountName} />
  </ZelmoHubPage>
);

export type ZelmoHubPageProps = { initialAccountId?: number | string };

export const ZelmoHubTransfer = (props: ZelmoHubPageProps) => (
  <ZelmoHubPage title={commonMessages.transfer}>
    <ZelmoTransfer {...props} />
  </ZelmoHubPage>
);

export const ZelmoHubWithdrawal = (props: ZelmoHubPageProps) => (
  <ZelmoHubPage title={commonMessages.withdraw}>
    <ZelmoWithdrawal {...props} />
  </ZelmoHubPage>
);
