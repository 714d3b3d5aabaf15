/*
 * Connects the trading screens with the host in both directions. Settings flow down from the
 * store's selectors into `AppConfig`, where the environment and the selected account are converted
 * to the trading package's own form. Calls flow up through the callbacks, which dispatch actions
 * or, for the two getters, ask the bridge and return its answer.
 */
import { type ReactNode, useMemo } from 'react';
import { type NativeHostAction, NativeHostActionType as Type } from '../../app-shell/host-messages';
import {
  Environment,
  getBridge,
  useAccountListHiddenSelector,
  useDispatch,
  useEnvironmentSelector,
  useLocaleSelector,
  useNativeAccountSelector,
  useNativeConfigsSelector,
  useThemeSelector,
} from '../../app-shell/store';
import { AppConfig, EnvironmentType, Fund, type Module, toSelectedAccount } from '../../app-shell/trading-config';
import { lazyComponent } from '~/platform/lazyComponent';

const HalvixMarketingManager = lazyComponent(async () => (await import('../root-adapters/hub')).HalvixMarketingManager);

/**
 * Created once outside the component, so that its identity stays the same between renders.
 */
const components = { HalvixMarketingManager: <HalvixMarketingManager /> };

/**
 * The `Record` type turns a missing entry into a compile error when `Environment` gains a member.
 */
const environments: Record<Environment, EnvironmentType> = {
  [Environment.UAT]: EnvironmentType.uat,
  [Environment.Staging]: EnvironmentType.staging,
  [Environment.Production]: EnvironmentType.production,
};

type HostCallbacks = Pick<
  AppConfig,
  | 'onOpenAccountsList'
  | 'onCloseAccountsList'
  | 'openInAppBrowser'
  | 'selectAccount'
  | 'addAccountFunds'
  | 'transferAccountFunds'
  | 'withdrawAccountFunds'
  | 'sendAdjustEvent'
  | 'handlePushNotificationsRegistration'
  | 'sendAccountError'
  | 'reloadApp'
  | 'setTheme'
  | 'showDeveloperMenu'
  | 'getRegistrationAnalyticsData'
  | 'getWebServerAddress'
>;

/**
 * In `selectAccount`, a fund other than `Fund.LIVE` is sent as `Fund.DEMO`, so the host only ever
 * receives these two values.
 */
const createHostCallbacks = (dispatch: (action: NativeHostAction) => void): HostCallbacks => ({
  onOpenAccountsList: () => dispatch({ type: Type.AccountsListOpened }),
  onCloseAccountsList: () => dispatch({ type: Type.AccountsListClosed }),
  openInAppBrowser: (url) => dispatch({ type: Type.OpenInAppBrowser, url }),
  // Omits the server, because the host determines it itself.
  selectAccount: ({ server: _server, fund, ...account }) =>
    dispatch({
      type: Type.SelectAccount,
      account: { ...account, fund: fund === Fund.LIVE ? Fund.LIVE : Fund.DEMO },
    }),
  // Unlike `selectAccount`, the three actions for funds pass the account on unchanged, including
  // its server.
  addAccountFunds: (account) => dispatch({ type: Type.AddAccountFunds, account }),
  transferAccountFunds: (account) => dispatch({ type: Type.TransferAccountFunds, account }),
  withdrawAccountFunds: (account) => dispatch({ type: Type.WithdrawAccountFunds, account }),
  sendAdjustEvent: (event) => dispatch({ type: Type.SendAdjustEvent, event }),
  handlePushNotificationsRegistration: (payload) => dispatch({ type: Type.updateNotificationToken, payload }),
  sendAccountError: (errorMessage) => dispatch({ type: Type.sendAccountError, errorMessage }),
  reloadApp: () => dispatch({ type: Type.ReloadApp }),
  // Changes nothing here: the screens see another theme only once `useThemeSelector` returns it.
  setTheme: (theme) => dispatch({ type: Type.SetUserPreferences, preferences: { theme } }),
  showDeveloperMenu: () => dispatch({ type: Type.ShowDeveloperMenu }),
  // The bridge is looked up on each call, so the memoised callbacks don't hold on to an earlier
  // one.
  getRegistrationAnalyticsData: () => getBridge().getRegistrationAnalyticsData(),
  // Resolves to undefined if the bridge doesn't have this method.
  getWebServerAddress: async () => getBridge().getWebServerAddress?.(),
});

/** Provides the trading package with the host's settings and with functions that call the host. */
export function QuenroConfigWrapper({ module, children }: { module: Module; children?: ReactNode }) {
  const dispatch = useDispatch();
  // Memoised, because effects of the trading screens depend on the identity of the callbacks.
  const callbacks = useMemo(() => createHostCallbacks(dispatch), [dispatch]);
  // The selectors in the props are hooks, so none of them may be moved behind a condition.
  return (
    <AppConfig
      {...callbacks}
      module={module}
      theme={useThemeSelector()}
      locale={useLocaleSelector()}
      environment={environments[useEnvironmentSelector()]}
      nativeConfigs={useNativeConfigsSelector()}
      selectedAccount={toSelectedAccount(useNativeAccountSelector())}
      components={components}
      isAccountListHidden={useAccountListHiddenSelector()}
      isNativeApp={false}
    >
      {children}
    </AppConfig>
  );
}
