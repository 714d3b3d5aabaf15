import { lazyComponent } from '~/platform/lazyComponent';
import { CFDFunnelReload, CFDResumeApplication } from './cfdNextSteps';
import { type NextStepType } from './FunnelStatus';

// Only the portal shows these, and they bring its router and the bank link along.
const CreateBankAccountNextStep = lazyComponent(
  async () => (await import('./accountNextSteps')).CreateBankAccountNextStep,
);
const DepositNextStep = lazyComponent(async () => (await import('./accountNextSteps')).DepositNextStep);
const DepositWithCryptoNextStep = lazyComponent<{ onCryptoActivate?: () => void }>(
  async () => (await import('./accountNextSteps')).DepositWithCryptoNextStep,
);

type Props = { type: NextStepType; onCryptoActivate?: () => void; onCfdFunnelReload?: () => void };

/** What the customer can do now about an application. */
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
