import { type ReactNode } from 'react';
import { View } from 'react-native';
import { useLocale } from '~/design-system';
import { commonMessages } from '../../core/locales/commonMessages';
import { useParams } from '../../core/router';
import { type FundingMessage } from '../../translations';
import { HubPage, inLineWithHeading } from '../../flow/HubPage';
import { ZelmoDeposit } from '../deposit/ZelmoDeposit';
import { ZelmoTransfer } from '../transfer/ZelmoTransfer';
import { ZelmoWithdrawal } from '../withdrawal/ZelmoWithdrawal';

// The pages of the brokerage division in the portal.

type Props = { id: 'deposit' | 'transfer' | 'withdraw'; title: FundingMessage; children: ReactNode };

function ZelmoHubPage({ id, title, children }: Props) {
  const { lang } = useLocale();
  return (
    <HubPage testID={id} title={lang(title)}>
      <View style={inLineWithHeading}>{children}</View>
    </HubPage>
  );
}

/** The address may name the account. */
export const ZelmoHubDeposit = () => (
  <ZelmoHubPage id="deposit" title={commonMessages.deposit}>
    <ZelmoDeposit initialAccountId={useParams<'accountName'>().accountName} />
  </ZelmoHubPage>
);

export type ZelmoHubPageProps = { initialAccountId?: number | string };

export const ZelmoHubTransfer = (props: ZelmoHubPageProps) => (
  <ZelmoHubPage id="transfer" title={commonMessages.transfer}>
    <ZelmoTransfer {...props} />
  </ZelmoHubPage>
);

export const ZelmoHubWithdrawal = (props: ZelmoHubPageProps) => (
  <ZelmoHubPage id="withdraw" title={commonMessages.withdraw}>
    <ZelmoWithdrawal {...props} />
  </ZelmoHubPage>
);
