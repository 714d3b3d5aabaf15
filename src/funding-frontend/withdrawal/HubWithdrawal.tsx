import { useState } from 'react';
import { View } from 'react-native';
import { useLocale } from '~/design-system';
import { FundingSource } from '../core/api/FundingApiContext';
import { commonMessages } from '../core/locales/commonMessages';
import { useParams } from '../core/router';
import { HubPage, inLineWithHeading } from '../flow/HubPage';
import { Withdrawal } from './Withdrawal';
import { WithdrawalMode } from './WithdrawalConfig';

type Props = {
  /** Without it, a failure that ends the page leads to the error page. */
  onErrorHandlingProviderError?: (code?: unknown) => void;
};

/** The withdrawal of the portal. */
export function HubWithdrawal({ onErrorHandlingProviderError }: Props) {
  const { lang } = useLocale();
  const visit = useVisit();
  return (
    <HubPage
      title={lang(commonMessages.withdraw)}
      messages="banner"
      waitsFor={['user', 'config', 'rollouts']}
      onCriticalError={onErrorHandlingProviderError}
    >
      <View style={inLineWithHeading}>
        <Withdrawal key={visit} mode={WithdrawalMode.WebApp} source={FundingSource.HUB} />
      </View>
    </HubPage>
  );
}

/** The menu names no account, the withdrawal always does: whoever opens it from its own page begins anew. */
function useVisit() {
  const { accountId } = useParams<'accountId'>();
  const [visit, setVisit] = useState({ accountId, number: 0 });
  if (visit.accountId !== accountId) setVisit({ accountId, number: accountId ? visit.number : visit.number + 1 });
  return visit.number;
}
