import { HubDeposit, ZelmoHubDeposit } from '~/funding-frontend';
import { Routes, useNavigate } from '~/page-kit';
import { PageByDivision } from './PageByDivision';

/** New accounts are created on the accounts page, which contains the offers for them. */
export function DepositPage() {
  const navigate = useNavigate();
  return (
    <PageByDivision
      defaultPage={<HubDeposit onCreateTradingAccount={() => navigate('/accounts')} />}
      polishPage={<Routes routes={[{ path: '/funding/deposit/:accountName?', page: <ZelmoHubDeposit /> }]} />}
    />
  );
}
