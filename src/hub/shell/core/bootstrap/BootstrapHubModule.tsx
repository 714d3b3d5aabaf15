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
  /** Selects the built-in settings. For an unknown value, the settings are fetched from the page's server. */
  env: HalvixEnv;
  appEnv: HubAppEnv;
  locale: Locale;
  theme: Theme;
  children?: ReactNode;
};

/**
 * Providers around every screen of the hub. Most of their data loads while the screen is already mounted, so each
 * screen handles its own loading state.
 */
export function BootstrapHubModule({ env, locale, theme, appEnv, children }: BootstrapHubModuleProps) {
  // The settings are fixed when the screen is mounted.
  const [environment] = useState((): EnvironmentRecord | undefined => settingsByEnv[env]);
  const [override] = useState(() => ({ url: defaultSettings().url }));
  return (
    <HalvixProvider appEnv={appEnv}>
      <SettingsProvider environment={environment} override={override}>
        <HubThemeProvider nativeAppTheme={theme}>
          <PembloLocaleProvider locale={locale}>
            <LocaleProvider translations={translations} locale={locale} avoidMixedLanguages>
              {/* Remounts everything after a switch between live and demo, so that all data is reloaded. */}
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

/**
 * Providers for overlays such as toasts and drawers. They are the innermost ones, so that overlays can use all others.
 */
function OverlayProviders({ children }: { children: ReactNode }) {
  // In browsers, the overlays keep their position while the page scrolls.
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
