import { HubDeposit, ZelmoHubDeposit } from '~/funding-frontend';
import { Routes, useNavigate } from '~/page-kit';
import { PageByDivision } from './PageByDivision';

/**
 * Users who want to create a trading account are sent to the accounts page, which shows the offers for new accounts.
 */
export function DepositPage() {
  const navigate = useNavigate();
  return (
    <PageByDivision
      defaultPage={<HubDeposit onCreateTradingAccount={() => navigate('/accounts')} />}
      polishPage={<Routes routes={[{ path: '/funding/deposit/:accountName?', page: <ZelmoHubDeposit /> }]} />}
    />
  );
}
