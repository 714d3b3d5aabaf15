import { HubDeposit, ZelmoHubDeposit } from '~/funding-frontend';
import { Routes, useNavigate } from '~/page-kit';
import { PageByDivision } from './PageByDivision';

/** The offers of new accounts stand above the accounts. */
export function DepositPage() {
  const navigate = useNavigate();
  return (
    <PageByDivision
      defaultPage={<HubDeposit onCreateTradingAccount={() => navigate('/accounts')} />}
      polishPage={<Routes routes={[{ path: '/funding/deposit/:accountName?', page: <ZelmoHubDeposit /> }]} />}
    />
  );
}
