/*
 * Shows the progress of the account application in the shared funnel view. The application status
 * from the context is reduced to a process status, which then selects the next step together with
 * the crypto conditions.
 */
import { useCryptoSettings } from '../core/accounts/IdTokenProvider';
import { useCanTradeCrypto, useUserContext } from '../core/user/UserProvider';
import { Funnel } from './Funnel';
import { useFunnelStatusContext } from './FunnelStatusProvider';
import { getNextStep, getProcessStatus } from './funnelRules';

export function AccountFunnelWrapper({ onCryptoActivate }: { onCryptoActivate: () => void }) {
  const [funnelStatus] = useFunnelStatusContext();
  const { canOnboardCrypto } = useCryptoSettings();
  const isIra = useUserContext()?.is_ira;
  const canTradeCrypto = useCanTradeCrypto();
  // Null while loading, so the rules receive undefined until the first response.
  const status = getProcessStatus(funnelStatus?.torvekFunnel);
  return (
    <Funnel
      status={status}
      nextStepType={getNextStep(status, canOnboardCrypto && canTradeCrypto)}
      bannerType={isIra ? 'IRA_APPROVED' : undefined}
      funnelConfig={{ type: 'ACCOUNTS', onCryptoActivate }}
    />
  );
}
