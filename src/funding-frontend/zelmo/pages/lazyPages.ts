/*
 * Defines a component for each portal page and mobile screen whose module is fetched by a dynamic
 * import. Keep the other two imports type-only, since a value import would bundle the flows with
 * this module.
 */
import { lazyComponent } from '~/platform/lazyComponent';
import { type ZelmoHubPageProps } from './hubPages';
import { type ZelmoMobileProps } from './mobileScreens';

// Loaded on demand, because only the Polish division's customers need this code.

export const ZelmoHubDeposit = lazyComponent(async () => (await import('./hubPages')).ZelmoHubDeposit);
export const ZelmoHubTransfer = lazyComponent<ZelmoHubPageProps>(
  async () => (await import('./hubPages')).ZelmoHubTransfer,
);
export const ZelmoHubWithdrawal = lazyComponent<ZelmoHubPageProps>(
  async () => (await import('./hubPages')).ZelmoHubWithdrawal,
);
/**
 * The three mobile screens share one module, so loading one brings in the code of the others.
 */
export const ZelmoMobileDeposit = lazyComponent<ZelmoMobileProps>(
  async () => (await import('./mobileScreens')).ZelmoMobileDeposit,
);
export const ZelmoMobileTransfer = lazyComponent<ZelmoMobileProps>(
  async () => (await import('./mobileScreens')).ZelmoMobileTransfer,
);
export const ZelmoMobileWithdrawal = lazyComponent<ZelmoMobileProps>(
  async () => (await import('./mobileScreens')).ZelmoMobileWithdrawal,
);
