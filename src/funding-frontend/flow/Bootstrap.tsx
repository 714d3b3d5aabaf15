/*
 * Wraps funding screens that run in the app itself, not in a web view, in the contexts they depend
 * on. The host passes in the theme, locale and environment, while the access token and logout come
 * from the app's own authentication. Settings are outermost, so every provider below can read
 * them. The funding API context sits above analytics and the screens, which makes it available to
 * both.
 */
import { type ReactNode } from 'react';
import { useAuth } from '~/app-shell/auth';
import {
  type Locale,
  ModalProvider,
  PembloProvider,
  type Theme,
  ToastProvider,
  ZoneProvider,
} from '~/design-system/funding';
import { AppMode, AppModeProvider, HostTypeProvider, Router, SelectProvider } from '~/page-kit';
import { AnalyticsProvider } from '../core/analytics/AnalyticsProvider';
import { type FundingApi, FundingApiContext, FundingSource } from '../core/api/FundingApiContext';
import { type HALVIX_ENV } from '../core/settings/settings';
import { SettingsProvider } from '../core/settings/SettingsProvider';
import { ResponsiveSizeProvider } from '../core/ui/ResponsiveSizeProvider';
import { SafeAreaProvider } from '../core/ui/SafeAreaProvider';
import { translations } from '../translations';

export type BootstrapProps = { theme: Theme; locale: Locale; env?: HALVIX_ENV; children?: ReactNode };

/** React context providers for the funding screens in the app. */
export const Bootstrap = ({ theme, locale, env, children }: BootstrapProps) => (
  <SettingsProvider env={env}>
    <HostTypeProvider hostType="phone">
      <AppModeProvider mode={AppMode.Halvix}>
        <PembloProvider theme={theme} locale={locale} translations={translations}>
          <ZoneProvider>
            <ToastProvider>
              <Router>
                <ResponsiveSizeProvider>
                  <ModalProvider>
                    <SelectProvider>
                      <HostFundingApiProvider>
                        <AnalyticsProvider enabled>
                          <SafeAreaProvider>{children}</SafeAreaProvider>
                        </AnalyticsProvider>
                      </HostFundingApiProvider>
                    </SelectProvider>
                  </ModalProvider>
                </ResponsiveSizeProvider>
              </Router>
            </ToastProvider>
          </ZoneProvider>
        </PembloProvider>
      </AppModeProvider>
    </HostTypeProvider>
  </SettingsProvider>
);

/** Provides the app's access token and logout function for requests to the funding back end. */
function HostFundingApiProvider({ children }: { children: ReactNode }) {
  // `useAuth` belongs to the app shell and isn't set up by `Bootstrap`, so this component depends
  // on the app around it for the session.
  const { getAccessToken, logout } = useAuth();
  // `getToken` passes on the function and not a token, so the token can be fetched when it is
  // needed. `logout` takes effect directly here, unlike in the web view, where it is delayed
  // during a payment. The source also differs from the web view's MOBILE_WEBVIEW.
  const api: FundingApi = {
    source: FundingSource.MOBILE,
    isAuth0Enabled: true,
    getToken: getAccessToken,
    logout,
    // Does nothing, so a caller that expects to leave for the agreements page stays on the current
    // screen. The same goes for the email page below.
    redirectToAgreementsPage: () => undefined,
    redirectToVerifyEmailPage: () => undefined,
  };
  return <FundingApiContext value={api}>{children}</FundingApiContext>;
}
