import { type ReactNode, useState } from 'react';
import { type Auth, AuthContext } from '~/app-shell/auth';
import { LocaleProvider } from '~/design-system';
import { Locale, PembloProvider, Theme, ToastProvider } from '~/design-system/hub';
import { AppModeProvider, BannerWrapper, HostTypeProvider, Router, SelectProvider } from '~/page-kit';
import { HubApiProvider } from '../../shell/core/api/HubApiProvider';
import { settingsByEnv } from '../../shell/core/settings/environmentRecords';
import { SettingsProvider } from '../../shell/core/settings/SettingsProvider';
import { UserContext } from '../../shell/core/user/UserProvider';
import { translations } from '../../translations';
import { type FeAdminErrorHandler, type FeAdminUser } from './feAdminTypes';
import { FeadminDivisionProvider } from './FeadminDivisionProvider';

/** Providers for components embedded in the back office, which always use English and the light theme. */
export function FeAdminProviders({ children }: { children: ReactNode }) {
  // Created only once, because every access to `Dev` returns a new object.
  const [environment] = useState(() => settingsByEnv.Dev);
  return (
    <HostTypeProvider hostType="backOffice">
      <AppModeProvider mode="webApp">
        <SettingsProvider environment={environment}>
          <PembloProvider theme={Theme.Light} locale={Locale.en}>
            <LocaleProvider translations={translations} locale={Locale.en}>
              <SelectProvider>
                <ToastProvider fixed>
                  <Router>{children}</Router>
                </ToastProvider>
              </SelectProvider>
            </LocaleProvider>
          </PembloProvider>
        </SettingsProvider>
      </AppModeProvider>
    </HostTypeProvider>
  );
}

const noop = () => undefined;

/** Has no access token, because the back office authorises the requests. */
const staffAuth: Auth = {
  isLoading: false,
  isAuthenticated: true,
  login: () => null,
  logout: noop,
  getAccessToken: async () => undefined,
  getIdTokenClaims: async () => undefined,
};

type FeAdminClientProvidersProps = {
  user: FeAdminUser;
  onError: FeAdminErrorHandler;
  /** Headers to send in addition to those that identify the client. */
  headers?: Record<string, string>;
  children: ReactNode;
};

/**
 * Providers for components that show a client's data. Remounted when the client changes, so that no data of the
 * previous client remains.
 */
export function FeAdminClientProviders({ user, onError, headers, children }: FeAdminClientProvidersProps) {
  const { userId, divisionId, username, oneId } = user;
  const getHeaders = () => ({ userid: String(userId), divisionid: String(divisionId), oneid: oneId, ...headers });
  return (
    <FeAdminProviders key={`${userId} ${divisionId}`}>
      <AuthContext value={staffAuth}>
        <UserContext
          value={{ division: { division_id: divisionId }, user: { username, user_id: userId }, refresh: noop }}
        >
          <HubApiProvider isFeAdmin getHeaders={getHeaders}>
            <FeadminDivisionProvider onError={onError}>
              <BannerWrapper isHub>{children}</BannerWrapper>
            </FeadminDivisionProvider>
          </HubApiProvider>
        </UserContext>
      </AuthContext>
    </FeAdminProviders>
  );
}
