export {
  Fund,
  type HostAccount,
  INVALID_DIVISION,
  mapTypeAndFundToServer,
  parseAccountType,
  type SelectedAccount,
  toSelectedAccount,
  TradingAccountType,
} from './account';
export { AppConfig, useAppConfig } from './AppConfig';
export { EnvironmentType } from './EnvironmentType';
export { Module } from './Module';
export { getTradingStorageKey } from './getTradingStorageKey';
