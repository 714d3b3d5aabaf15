import { type ComponentType } from 'react';
import { View } from 'react-native';
import { useLocale } from '~/design-system';
import { useParams } from '~/page-kit';
import { commonMessages } from '../../core/locales/commonMessages';
import { type FundingMessage } from '../../translations';
import { headingAlignedStyle, HubPage } from '../../flow/HubPage';
import { ZelmoDeposit } from '../deposit/ZelmoDeposit';
import { ZelmoTransfer } from '../transfer/ZelmoTransfer';
import { ZelmoWithdrawal } from '../withdrawal/ZelmoWithdrawal';

// Portal pages for the Polish division.

export type ZelmoHubPageProps = { initialAccountId?: number | string };

type Props = ZelmoHubPageProps & {
  id: 'deposit' | 'transfer' | 'withdraw';
  title: FundingMessage;
  Flow: ComponentType<ZelmoHubPageProps>;
};

function ZelmoHubPage({ id, title, initialAccountId, Flow }: Props) {
  const { lang } = useLocale();
  return (
    // Remounts the flow when the menu or the browser history opens another account. Otherwise, a payment started for
    // one account could be continued for another.
    <HubPage key={initialAccountId} testID={id} title={lang(title)}>
      <View style={headingAlignedStyle}>
        <Flow initialAccountId={initialAccountId} />
      </View>
    </HubPage>
  );
}

/** Portal page for deposits. Preselects the account in the URL, if there is one. */
export const ZelmoHubDeposit = () => (
  <ZelmoHubPage
    id="deposit"
    title={commonMessages.deposit}
    initialAccountId={useParams<'accountName'>().accountName}
    Flow={ZelmoDeposit}
  />
);

export const ZelmoHubTransfer = (props: ZelmoHubPageProps) => (
  <ZelmoHubPage {...props} id="transfer" title={commonMessages.transfer} Flow={ZelmoTransfer} />
);

export const ZelmoHubWithdrawal = (props: ZelmoHubPageProps) => (
  <ZelmoHubPage {...props} id="withdraw" title={commonMessages.withdraw} Flow={ZelmoWithdrawal} />
);
