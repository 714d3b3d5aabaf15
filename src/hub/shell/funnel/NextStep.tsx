/*
 * Maps a next step type to the component that renders it. The CFD steps are imported directly,
 * while the account steps are loaded on first use and share one module. Callbacks are passed on
 * only to the steps that need them.
 */
import { lazyComponent } from '~/platform/lazyComponent';
import { CFDFunnelReload, CFDResumeApplication } from './cfdNextSteps';
import { type NextStepType } from './FunnelStatus';

// Lazy-loaded, because only the portal needs these components, which import its router and the Plaid integration.
const CreateBankAccountNextStep = lazyComponent(
  async () => (await import('./accountNextSteps')).CreateBankAccountNextStep,
);
const DepositNextStep = lazyComponent(async () => (await import('./accountNextSteps')).DepositNextStep);
/**
 * The type argument declares the prop, so that the callback can be passed type-checked through the
 * lazy wrapper.
 */
const DepositWithCryptoNextStep = lazyComponent<{ onCryptoActivate?: () => void }>(
  async () => (await import('./accountNextSteps')).DepositWithCryptoNextStep,
);

type Props = { type: NextStepType; onCryptoActivate?: () => void; onCfdFunnelReload?: () => void };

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
    // Renders nothing for a value outside the union.
    default:
      return null;
  }
}
