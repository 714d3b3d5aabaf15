/*
 * Defines the root screens by pairing a bootstrap function with a lazily loaded component.
 * `registerRootScreens` walks over this module's exports and registers each under its export name.
 * The names are thus part of the contract with the host, and a helper exported from here would be
 * registered as a screen as well. Imports from the feature packages must stay type-only, since a
 * value import would load the package at startup.
 */
import {
  type InstrumentInfoProps,
  type SplashScreenMode,
  type TransactionDetailsProps,
  type TransactionsProps,
} from '~/native-screens';
import { type AccountsListProps } from '~/trading';
import { BootstrapFundingModule, BootstrapHalvixModule, BootstrapQuenroModule } from './bootstrap';
import { lazyComponent } from '~/platform/lazyComponent';
import { type FundingHostProps } from './root-adapters/FundingBootstrapWrapper';
import { Module } from '../app-shell/trading-config';

// Each screen loads its package when it mounts. In browsers, `import()` also splits the code into chunks.

export const Splash = BootstrapHalvixModule(
  lazyComponent<{ mode?: SplashScreenMode }>(async () => (await import('~/native-screens')).Splash),
);
/**
 * The type argument states the props that the host is expected to pass.
 */
export const InstrumentInfo = BootstrapHalvixModule(
  lazyComponent<InstrumentInfoProps>(async () => (await import('~/native-screens')).InstrumentInfo),
);
export const OrderFill = BootstrapHalvixModule(
  lazyComponent<TransactionDetailsProps>(async () => (await import('~/native-screens')).OrderFill),
);
export const DailyFinancing = BootstrapHalvixModule(
  lazyComponent<TransactionDetailsProps>(async () => (await import('~/native-screens')).DailyFinancing),
);
/**
 * Loads an adapter instead of the package's own list, because the list's handlers have to dispatch
 * to the host.
 */
export const Transactions = BootstrapHalvixModule(
  lazyComponent<TransactionsProps>(
    async () => (await import('./root-adapters/DispatchingTransactions')).DispatchingTransactions,
  ),
);
export const SupportCode = BootstrapHalvixModule(
  lazyComponent(async () => (await import('~/native-screens')).SupportCode),
);
/**
 * The second argument tells the bootstrap which module it is starting; `AccountsList` passes a
 * different one for the same package.
 */
export const Quenro = BootstrapQuenroModule(
  lazyComponent(async () => (await import('~/trading')).App),
  Module.App,
);
export const AccountsList = BootstrapQuenroModule(
  lazyComponent<AccountsListProps>(async () => (await import('~/trading')).AccountsList),
  Module.AccountsList,
);
/**
 * The adapter imports the funding package statically, so it must itself be loaded lazily to keep
 * that package out of the startup code.
 */
export const Deposit = BootstrapFundingModule(
  lazyComponent<FundingHostProps>(async () => (await import('./root-adapters/DepositWrapper')).DepositWrapper),
);
export const Withdrawal = BootstrapFundingModule(
  lazyComponent<FundingHostProps>(async () => (await import('./root-adapters/WithdrawalWrapper')).WithdrawalWrapper),
);
/**
 * The registered name differs from the component's name, `CryptoOnboarding`. Without the callback,
 * the height goes to the host.
 */
export const CryptoOnboardingStatus = BootstrapFundingModule(
  lazyComponent<{ onContainerHeightChanged?: (height: number) => void }>(
    async () => (await import('./root-adapters/hub')).CryptoOnboarding,
  ),
);
export const CryptoActivationForm = BootstrapFundingModule(
  lazyComponent(async () => (await import('./root-adapters/hub')).CryptoActivationForm),
);
export const Transfer = BootstrapFundingModule(
  lazyComponent<FundingHostProps>(async () => (await import('./root-adapters/TransferWrapper')).TransferWrapper),
);
/**
 * `component` selects the hub screen, for example 'HalvixIHSFlow'.
 */
export const NativeScreenComponent = BootstrapFundingModule(
  lazyComponent<{ component?: string }>(async () => (await import('./root-adapters/hub')).NativeScreenComponent),
);
export const HalvixMarketingManager = BootstrapFundingModule(
  lazyComponent(async () => (await import('./root-adapters/hub')).HalvixMarketingManager),
);
