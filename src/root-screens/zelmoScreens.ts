import { lateComponent } from '~/platform/lateComponent';
import { BootstrapFundingModule } from './bootstrap';
import { type FundingHostProps } from './root-adapters/FundingRoot';

// Screens that a host may show to customers of the brokerage division. They are not registered by name.

export const ZelmoDeposit = BootstrapFundingModule(
  lateComponent<FundingHostProps>(async () => (await import('./root-adapters/zelmo')).ZelmoDeposit),
);
export const ZelmoTransfer = BootstrapFundingModule(
  lateComponent<FundingHostProps>(async () => (await import('./root-adapters/zelmo')).ZelmoTransfer),
);
export const ZelmoWithdrawal = BootstrapFundingModule(
  lateComponent<FundingHostProps>(async () => (await import('./root-adapters/zelmo')).ZelmoWithdrawal),
);
