import { useAppConfig } from '~/app-shell/trading-config';
import { AccountProvider } from '../../data/account/AccountProvider';
import { screenComponents } from '../navigation/screenComponents';
import { type AccountsListProps } from '../../portfolio/accounts/AccountsList';
import { GlobalToastsProvider } from '../../screen-kit/toasts/GlobalToastsProvider';
import { GlobalToastsOverlay } from '../toasts/GlobalToastsRenderer';
import { Context } from './Context';

/** Accounts list as a separate root screen, for hosts that show it outside the trading app. */
export const AccountsList = Context((props: AccountsListProps) => (
  <AccountProvider account={useAppConfig().selectedAccount}>
    <GlobalToastsProvider>
      <screenComponents.AccountsList {...props} />
      <GlobalToastsOverlay />
    </GlobalToastsProvider>
  </AccountProvider>
));
