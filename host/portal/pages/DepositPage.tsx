import { HubDeposit, useNavigate } from '~/funding-frontend';

/** The offers of new accounts stand above the accounts. */
export function DepositPage() {
  const navigate = useNavigate();
  return <HubDeposit onCreateTradingAccount={() => navigate('/accounts')} />;
}
