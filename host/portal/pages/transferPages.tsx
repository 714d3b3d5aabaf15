import { HubTransfer, HubWithdrawal, ZelmoHubTransfer, ZelmoHubWithdrawal } from '~/funding-frontend';
import { useParams } from '~/page-kit';
import { PageByDivision } from './PageByDivision';

const ZelmoTransferPage = () => <ZelmoHubTransfer initialAccountId={useParams<'accountId'>().accountId} />;
const ZelmoWithdrawalPage = () => <ZelmoHubWithdrawal initialAccountId={useParams<'accountId'>().accountId} />;

export const TransferPage = () => <PageByDivision usual={<HubTransfer />} polish={<ZelmoTransferPage />} />;

export const WithdrawalPage = () => <PageByDivision usual={<HubWithdrawal />} polish={<ZelmoWithdrawalPage />} />;
