import { lazyComponent } from '~/platform/lazyComponent';
import { CFDFunnelReload, CFDResumeApplication } from './cfdNextSteps';
import { type NextStepType } from './FunnelStatus';

// Loaded on demand, because only the portal shows these steps and they import its router and the bank link.
const CreateBankAccountNextStep = lazyComponent(
  async () => (await import('./accountNextSteps')).CreateBankAccountNextStep,
);
const DepositNextStep = lazyComponent(async () => (await import('./accountNextSteps')).DepositNextStep);
const DepositWithCryptoNextStep = lazyComponent<{ onCryptoActivate?: () => void }>(
  async () => (await import('./accountNextSteps')).DepositWithCryptoNextStep,
);

type Props = { type: NextStepType; onCryptoActivate?: () => void; onCfdFunnelReload?: () => void };

/** Next step that the user can take in an application. */
export function NextStep({ type, onCryptoActivate, onCfdFunnelReload }: Props) {
  switch (type) {
    case 'CREATE_BANK_ACCOUNT':
      return <CreateBankAccountNextStep />;
    case 'DEPOSIT':
      return <DepositNextStep />;
    case 'DEPOSIT_WITH_CRYPTO':
      return <DepositWithCryptoNextStep onCryptoActivate={onCryptoActivate} />;
    case 'CFD_RESUME_APPLICATION':
      return <CFDResumeApplication />;
    case 'CFD_RELOAD':
      return <CFDFunnelReload onReload={onCfdFunnelReload} />;
    default:
      return null;
  }
}
