import { HubTransfer, HubWithdrawal, useParams, ZelmoHubTransfer, ZelmoHubWithdrawal } from '~/funding-frontend';
import { PageByDivision } from './PageByDivision';

const ZelmoTransferPage = () => <ZelmoHubTransfer initialAccountId={useParams<'accountId'>().accountId} />;
const ZelmoWithdrawalPage = () => <ZelmoHubWithdrawal initialAccountId={useParams<'accountId'>().accountId} />;

export const TransferPage = () => (
  <PageByDivision
    usual={<HubTransfer />}
    polish={{ path: '/funding/transfer/:accountId?', page: <ZelmoTransferPage /> }}
  />
);

export const WithdrawalPage = () => (
  <PageByDivision
    usual={<HubWithdrawal />}
    polish={{ path: '/funding/withdraw/:accountId?', page: <ZelmoWithdrawalPage /> }}
  />
);
