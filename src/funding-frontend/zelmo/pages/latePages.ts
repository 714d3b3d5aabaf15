import { lateComponent } from '~/platform/lateComponent';
import { type ZelmoMobileProps } from './mobileScreens';

// Only customers of the brokerage division need this code.

export const ZelmoHubDeposit = lateComponent(async () => (await import('./hubPages')).ZelmoHubDeposit);
export const ZelmoMobileDeposit = lateComponent<ZelmoMobileProps>(
  async () => (await import('./mobileScreens')).ZelmoMobileDeposit,
);
