import { useState } from 'react';
import {
  FFDeposit,
  HubPage,
  recreateDepositState,
  useDivisionConfig,
  useLocation,
  useNavigate,
} from '~/funding-frontend';

/** The deposit of the portal. Only where the choice stands beside the payment does it need more room. */
export function DepositPage() {
  const navigate = useNavigate();
  const isOneStep = useDivisionConfig()?.oneStepDepositFlow;
  const { pathname, search } = useLocation();
  const [isSingle, setIsSingle] = useState(false);
  return (
    <HubPage
      title="Deposit"
      maxWidth={isOneStep && !isSingle ? 1080 : 600}
      messages="inline"
      waitsFor={['user', 'config', 'rollouts']}
    >
      <FFDeposit
        source="hub"
        initialState={recreateDepositState(pathname, new URLSearchParams(search))}
        setSingleContainer={setIsSingle}
        onCreateTradingAccount={() => navigate('/accounts')}
      />
    </HubPage>
  );
}
