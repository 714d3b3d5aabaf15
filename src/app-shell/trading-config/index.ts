export {
  accountTypeOf,
  Fund,
  type HostAccount,
  INVALID_DIVISION,
  mapTypeAndFundToServer,
  type SelectedAccount,
  selectedAccountOf,
  TradingAccountType,
} from './account';
export { AppConfig, useAppConfig } from './AppConfig';
export { EnvironmentType } from './EnvironmentType';
export { Module } from './Module';
export { tradingStorageKey } from './tradingStorageKey';
