import { type ReactNode, useState } from 'react';
import { LocaleProvider } from '~/design-system';
import {
  type Locale,
  ModalProvider,
  PembloLocaleProvider,
  PortalProvider,
  RootViewProvider,
  SelectProvider,
  type Theme,
  ToastProvider,
} from '~/design-system/hub';
import { DrawerProvider, useHostType } from '~/page-kit';
import { translations } from '../../../translations';
import { FunnelStatusProvider } from '../../funnel/FunnelStatusProvider';
import { IdTokenProvider } from '../accounts/IdTokenProvider';
import { AnalyticsProvider } from '../analytics/AnalyticsProvider';
import { CacheProvider } from '../api/CacheProvider';
import { HubApiProvider } from '../api/HubApiProvider';
import { DivisionConfigProvider } from '../division/DivisionConfigProvider';
import { InstantMessagingProvider } from '../division/InstantMessagingProvider';
import { defaultSettings } from '../settings/defaultSettings';
import { type EnvironmentRecord, type HalvixEnv, settingsByEnv } from '../settings/environmentRecords';
import { SettingsProvider } from '../settings/SettingsProvider';
import { UserProvider } from '../user/UserProvider';
import { HalvixProvider, type HubAppEnv } from './HalvixProvider';
import { HubThemeProvider } from './HubThemeProvider';

export type BootstrapHubModuleProps = {
  /** Selects the built-in settings. If the value is unknown, the settings are fetched from the page's server. */
  env: HalvixEnv;
  appEnv: HubAppEnv;
  locale: Locale;
  theme: Theme;
  children?: ReactNode;
};

/**
 * Providers for every hub screen. Screens may be mounted before the data has loaded, so they handle the loading state
 * themselves.
 */
export function BootstrapHubModule({ env, locale, theme, appEnv, children }: BootstrapHubModuleProps) {
  // Later changes to `env` have no effect.
  const [environment] = useState((): EnvironmentRecord | undefined => settingsByEnv[env]);
  const [override] = useState(() => ({ url: defaultSettings().url }));
  return (
    <HalvixProvider appEnv={appEnv}>
      <SettingsProvider environment={environment} override={override}>
        <HubThemeProvider nativeAppTheme={theme}>
          <PembloLocaleProvider locale={locale}>
            <LocaleProvider translations={translations} locale={locale} avoidMixedLanguages>
              {/* Remounts the subtree to reload all data when the user switches between live and demo accounts. */}
              <CacheProvider key={appEnv}>
                <AnalyticsProvider enabled={environment?.segment.enabled}>
                  <CustomerDataProviders>
                    <OverlayProviders>{children}</OverlayProviders>
                  </CustomerDataProviders>
                </AnalyticsProvider>
              </CacheProvider>
            </LocaleProvider>
          </PembloLocaleProvider>
        </HubThemeProvider>
      </SettingsProvider>
    </HalvixProvider>
  );
}

const CustomerDataProviders = ({ children }: { children: ReactNode }) => (
  <DivisionConfigProvider>
    <InstantMessagingProvider>
      <UserProvider>
        <FunnelStatusProvider>
          <IdTokenProvider>{children}</IdTokenProvider>
        </FunnelStatusProvider>
      </UserProvider>
    </InstantMessagingProvider>
  </DivisionConfigProvider>
);

/** These are the innermost providers, so that toasts, dialogs and drawers can use all other contexts. */
function OverlayProviders({ children }: { children: ReactNode }) {
  // In browsers, keeps overlays in place while the page scrolls.
  const isInPage = useHostType() !== 'phone';
  return (
    <RootViewProvider>
      <ToastProvider fixed={isInPage}>
        <ModalProvider>
          <SelectProvider>
            <DrawerProvider fixed={isInPage}>
              <HubApiProvider>
                <PortalProvider>{children}</PortalProvider>
              </HubApiProvider>
            </DrawerProvider>
          </SelectProvider>
        </ModalProvider>
      </ToastProvider>
    </RootViewProvider>
  );
}
