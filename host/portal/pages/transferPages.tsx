import { HubTransfer, HubWithdrawal, ZelmoHubTransfer, ZelmoHubWithdrawal } from '~/funding-frontend';
import { useParams } from '~/page-kit';
import { PageByDivision } from './PageByDivision';

const ZelmoTransferPage = () => <ZelmoHubTransfer initialAccountId={useParams<'accountId'>().accountId} />;
const ZelmoWithdrawalPage = () => <ZelmoHubWithdrawal initialAccountId={useParams<'accountId'>().accountId} />;

export const TransferPage = () => <PageByDivision defaultPage={<HubTransfer />} polishPage={<ZelmoTransferPage />} />;

export const WithdrawalPage = () => (
  <PageByDivision defaultPage={<HubWithdrawal />} polishPage={<ZelmoWithdrawalPage />} />
);
