/*
 * Puts the portal pages and mobile screens behind dynamic imports. The props are imported as
 * types, which leave nothing at run time; an ordinary import of either module would load the flows
 * at once.
 */
import { lateComponent } from '~/platform/lateComponent';
import { type ZelmoHubPageProps } from './hubPages';
import { type ZelmoMobileProps } from './mobileScreens';

// Only customers of the brokerage division need this code.

export const ZelmoHubDeposit = lateComponent(async () => (await import('./hubPages')).ZelmoHubDeposit);
/**
 * Names its props, unlike `ZelmoHubDeposit`, which takes none and reads the account from the URL.
 */
export const ZelmoHubTransfer = lateComponent<ZelmoHubPageProps>(
  async () => (await import('./hubPages')).ZelmoHubTransfer,
);
export const ZelmoHubWithdrawal = lateComponent<ZelmoHubPageProps>(
  async () => (await import('./hubPages')).ZelmoHubWithdrawal,
);
export const ZelmoMobileDeposit = lateComponent<ZelmoMobileProps>(
  async () => (await import('./mobileScreens')).ZelmoMobileDeposit,
);
export const ZelmoMobileTransfer = lateComponent<ZelmoMobileProps>(
  async () => (await import('./mobileScreens')).ZelmoMobileTransfer,
);
export const ZelmoMobileWithdrawal = lateComponent<ZelmoMobileProps>(
  async () => (await import('./mobileScreens')).ZelmoMobileWithdrawal,
);
