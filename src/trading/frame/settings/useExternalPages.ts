import { useAppConfig } from '~/app-shell/trading-config';
import { deviceInfo } from '~/platform/deviceInfo';
import { getServiceUrls } from '~/platform/environments';
import { useAccount } from '../../data/account/AccountProvider';
import { useUserExtendedQuery } from '../../data/account/useUserExtendedQuery';
import { DivisionId } from '../../data/enumerations/DivisionId';
import { useEnvironment } from '../../data/environment/useEnvironment';

/** Email address for requests to close an account. */
export const SUPPORT_EMAIL = 'support@torvek.example';

/** Returns the URLs of web pages that the settings and their sheets link to. */
export function useExternalPages() {
  const { type, currentDesk, hub, labs } = useEnvironment();
  const { selectedAccount } = useAppConfig();
  const { experience } = useAccount();
  const { division } = useUserExtendedQuery().data ?? {};
  const { publicSite } = getServiceUrls(type);
  const survey = new URLSearchParams({
    UI: `${division ?? ''}_${selectedAccount.id}`,
    S: `qn-${deviceInfo.platform}`,
  });
  // The survey for spot accounts expects this parameter's name in lower case.
  survey.append(experience === 'SPOT' ? 'd' : 'D', division ? DivisionId[division] : '');
  return {
    accounts: hub.uri + hub.accounts,
    myAccount: currentDesk.uri + currentDesk.myAccount,
    manageFunds: currentDesk.uri + currentDesk.manageFunds,
    statements: currentDesk.uri + currentDesk.statementsAndReports,
    orderBook: labs.orderBook,
    topicalInstruments: labs.home,
    labsTools: labs.tools,
    feedback: `${publicSite}/r/Torvekfeedback?${survey}`,
    marginCloseout: `${publicSite}/support/margin-closeout?language=en_US`,
  };
}
