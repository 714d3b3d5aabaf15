/*
 * Hands the surrounding app's settings and callbacks to the trading package through a React
 * context. The `AppConfig` component takes them as separate props and publishes them as one
 * object, which `useAppConfig` returns to any component below it. The type and the component share
 * a name, so one import covers both.
 */
import { createContext, type ReactElement, type ReactNode, useContext } from 'react';
import { type Locale, type Theme } from '~/design-system';
import { type HostFundingAccount, type PushRegistration } from '../host-messages/actions';
import { type NativeConfigs } from '../store/BridgeState';
import { type SelectedAccount } from './account';
import { type EnvironmentType } from './EnvironmentType';
import { type Module } from './Module';

/**
 * Settings and functions that the surrounding app provides to the trading package. The functions are stable across
 * renders.
 */
export type AppConfig = {
  module: Module;
  theme: Theme;
  locale: Locale;
  environment: EnvironmentType;
  nativeConfigs: Partial<NativeConfigs>;
  /**
   * `this: void` allows callers to destructure the functions and call them without the config
   * object.
   */
  onOpenAccountsList(this: void): void;
  onCloseAccountsList(this: void): void;
  openInAppBrowser(this: void, url: string): void;
  selectedAccount: SelectedAccount;
  /**
   * Only the ID is required; the other details of the account may be left out.
   */
  selectAccount(this: void, account: Pick<SelectedAccount, 'id'> & Partial<SelectedAccount>): void;
  addAccountFunds(this: void, account: HostFundingAccount): void;
  transferAccountFunds(this: void, account: HostFundingAccount): void;
  withdrawAccountFunds(this: void, account: HostFundingAccount): void;
  sendAdjustEvent(this: void, event: unknown): void;
  components: { HalvixMarketingManager: ReactElement };
  isAccountListHidden: boolean;
  handlePushNotificationsRegistration(this: void, payload: PushRegistration[]): void;
  sendAccountError(this: void, errorMessage: string): void;
  reloadApp(this: void): void;
  setTheme(this: void, theme: Theme): void;
  showDeveloperMenu(this: void): void;
  /** Returns the query parameters for the account registration page. */
  getRegistrationAnalyticsData(this: void): Promise<Record<string, string> | undefined>;
  /**
   * Optional, so callers have to check that it exists.
   */
  getWebServerAddress?(this: void): Promise<string | undefined>;
  isNativeApp: boolean;
};

/**
 * Has no default, so that a missing provider can be detected.
 */
const AppConfigContext = createContext<AppConfig | undefined>(undefined);

/**
 * The rest props form a new object on each render, so the context's consumers re-render along with
 * this component.
 */
export function AppConfig({ children, ...config }: AppConfig & { children?: ReactNode }) {
  return <AppConfigContext value={config}>{children}</AppConfigContext>;
}

export function useAppConfig() {
  const config = useContext(AppConfigContext);
  if (!config) throw new Error('useAppConfig must be used within an AppConfig provider');
  return config;
}
