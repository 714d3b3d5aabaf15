import { useState } from 'react';
import { FFDeposit, HubPage, useNavigate } from '~/funding-frontend';

/** The deposit of the portal. Its last step needs less room than the choice beside the payment. */
export function DepositPage() {
  const navigate = useNavigate();
  const [isSingle, setIsSingle] = useState(false);
  return (
    <HubPage
      title="Deposit"
      maxWidth={isSingle ? 600 : 1080}
      messages="inline"
      waitsFor={['user', 'config', 'rollouts']}
    >
      <FFDeposit source="hub" setSingleContainer={setIsSingle} onCreateTradingAccount={() => navigate('/accounts')} />
    </HubPage>
  );
}
