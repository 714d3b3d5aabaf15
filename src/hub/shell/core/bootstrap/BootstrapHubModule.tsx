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
  /** Any other text leaves the settings to the page that shows the hub. */
  env: HalvixEnv;
  appEnv: HubAppEnv;
  locale: Locale;
  theme: Theme;
  children?: ReactNode;
};

/** What stands around every screen of the hub. All of it loads beside the screen, which says itself what it waits for. */
export function BootstrapHubModule({ env, locale, theme, appEnv, children }: BootstrapHubModuleProps) {
  // The settings stay as they were when the screen was mounted.
  const [environment] = useState((): EnvironmentRecord | undefined => settingsByEnv[env]);
  const [override] = useState(() => ({ url: defaultSettings().url }));
  return (
    <HalvixProvider appEnv={appEnv}>
      <SettingsProvider environment={environment} override={override}>
        <HubThemeProvider nativeAppTheme={theme}>
          <PembloLocaleProvider locale={locale}>
            <LocaleProvider translations={translations} locale={locale} avoidMixedLanguages>
              {/* The other side is another customer to the screens: everything is read anew. */}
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

/** Whatever lies over a screen, with all of the above at hand. */
function OverlayProviders({ children }: { children: ReactNode }) {
  // A page of a browser scrolls under them.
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
