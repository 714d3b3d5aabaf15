export {
  AppConfig,
  EnvironmentType,
  Fund,
  INVALID_DIVISION,
  mapTypeAndFundToServer,
  Module,
  type SelectedAccount,
  TradingAccountType,
  useAppConfig,
} from '~/app-shell/trading-config';
export { App } from './frame/root/App';
export { AccountsList } from './frame/root/AccountsList';
export { type AccountsListProps } from './portfolio/accounts/AccountsList';
export { CloseAccountDrawer } from './portfolio/accounts/CloseAccountDrawer';
