import {
  type InstrumentInfoProps,
  type SplashScreenMode,
  type TransactionDetailsProps,
  type TransactionsProps,
} from '~/native-screens';
import { type AccountsListProps } from '~/trading';
import { BootstrapFundingModule, BootstrapHalvixModule, BootstrapQuenroModule } from './bootstrap';
import { lateComponent } from '~/platform/lateComponent';
import { type FundingHostProps } from './root-adapters/FundingRoot';
import { Module } from '../app-shell/trading-config';

// Each screen loads its package when it is mounted: in a browser every `import()` is a file of its own.

export const Splash = BootstrapHalvixModule(
  lateComponent<{ mode?: SplashScreenMode }>(async () => (await import('~/native-screens')).Splash),
);
export const InstrumentInfo = BootstrapHalvixModule(
  lateComponent<InstrumentInfoProps>(async () => (await import('~/native-screens')).InstrumentInfo),
);
export const OrderFill = BootstrapHalvixModule(
  lateComponent<TransactionDetailsProps>(async () => (await import('~/native-screens')).OrderFill),
);
export const DailyFinancing = BootstrapHalvixModule(
  lateComponent<TransactionDetailsProps>(async () => (await import('~/native-screens')).DailyFinancing),
);
export const Transactions = BootstrapHalvixModule(
  lateComponent<TransactionsProps>(
    async () => (await import('./root-adapters/DispatchingTransactions')).DispatchingTransactions,
  ),
);
export const SupportCode = BootstrapHalvixModule(
  lateComponent(async () => (await import('~/native-screens')).SupportCode),
);
export const Quenro = BootstrapQuenroModule(
  lateComponent(async () => (await import('~/trading')).App),
  Module.App,
);
export const AccountsList = BootstrapQuenroModule(
  lateComponent<AccountsListProps>(async () => (await import('~/trading')).AccountsList),
  Module.AccountsList,
);
export const Deposit = BootstrapFundingModule(
  lateComponent<FundingHostProps>(async () => (await import('./root-adapters/DepositWrapper')).DepositWrapper),
);
export const Withdrawal = BootstrapFundingModule(
  lateComponent<FundingHostProps>(async () => (await import('./root-adapters/WithdrawalWrapper')).WithdrawalWrapper),
);
export const CryptoOnboardingStatus = BootstrapFundingModule(
  lateComponent<{ onContainerHeightChanged?: (height: number) => void }>(
    async () => (await import('./root-adapters/hub')).CryptoOnboarding,
  ),
);
export const CryptoActivationForm = BootstrapFundingModule(
  lateComponent(async () => (await import('./root-adapters/hub')).CryptoActivationForm),
);
export const Transfer = BootstrapFundingModule(
  lateComponent<FundingHostProps>(async () => (await import('./root-adapters/TransferWrapper')).TransferWrapper),
);
export const NativeScreenComponent = BootstrapFundingModule(
  lateComponent<{ component?: string }>(async () => (await import('./root-adapters/hub')).NativeScreenComponent),
);
export const HalvixMarketingManager = BootstrapFundingModule(
  lateComponent(async () => (await import('./root-adapters/hub')).HalvixMarketingManager),
);
