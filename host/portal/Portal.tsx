/*
 * Nests the portal's context providers around its layout and switches to a sign-in message after
 * the user signs out. Theme, language and routing are on the outside, followed by the session and
 * then the data of the selected fund. Inner layers can thus be replaced without touching the outer
 * ones: a new fund remounts only the innermost group. Sign-out reaches the same state from the
 * layout's menus and from both session contexts.
 */
import { type ReactNode, useState } from 'react';
import { type Auth, AuthContext } from '~/app-shell/auth';
import {
  LocaleProvider,
  PembloProvider,
  SelectProvider as MenuProvider,
  ToastProvider,
  ZoneProvider,
} from '~/design-system';
import { ModalProvider } from '~/design-system/funding';
import {
  AnalyticsProvider,
  DivisionConfigProvider,
  type FundingApi,
  FundingApiContext,
  type FundingAppEnv,
  HalvixProvider,
  redirectToAgreementsPage,
  redirectToVerifyEmailPage,
  RolloutProvider,
  SettingsProvider,
  translations,
  UserProvider,
} from '~/funding-frontend';
import { hubTranslations } from '~/hub';
import { AppMode, AppModeProvider, DrawerProvider, HostTypeProvider, Router, SelectProvider } from '~/page-kit';
import { type BackEnd } from '../backEnd';
import { FullPageMessage } from '../phone/FullPageMessage';
import { PortalLayout } from './PortalLayout';
import { useSelectedFund } from './useSelectedFund';
import { type Preferences, usePreferences } from './usePreferences';

/** Web portal for one user. Manages the login state, fund, theme and language. */
export function Portal({ backEnd }: { backEnd: BackEnd }) {
  const preferences = usePreferences();
  const [isSignedIn, setIsSignedIn] = useState(true);
  // Kept above the element keyed by the fund, because state inside that element is lost on each
  // switch.
  const { fund, switchFund } = useSelectedFund();

  // Returning here unmounts all providers below, so signing in again starts with a new session and
  // new page state. Hooks must stay above this line, because React needs the same hooks in each
  // render.
  if (!isSignedIn)
    return <FullPageMessage text="You are signed out." action="Sign in" onAction={() => setIsSignedIn(true)} />;
  return (
    <PortalProviders {...preferences}>
      <SessionProvider backEnd={backEnd} onSignOut={() => setIsSignedIn(false)}>
        {/* The pages treat the other fund like another user, so switching reloads all data. */}
        <CustomerProviders key={fund} appEnv={fund}>
          <PortalLayout
            {...preferences}
            environment={fund}
            onEnvironmentSwitch={switchFund}
            onSignOut={() => setIsSignedIn(false)}
          />
        </CustomerProviders>
      </SessionProvider>
    </PortalProviders>
  );
}

/** React context providers for the theme, language and routing, which don't depend on the user. */
const PortalProviders = ({
  theme,
  locale,
  children,
}: Pick<Preferences, 'theme' | 'locale'> & { children: ReactNode }) => (
  <SettingsProvider>
    <HostTypeProvider hostType="portal">
      <AppModeProvider mode={AppMode.WebApp}>
        <PembloProvider theme={theme} locale={locale}>
          {/* The menu uses translations from both hub and funding. */}
          <LocaleProvider translations={hubTranslations} locale={locale}>
            <LocaleProvider translations={translations} locale={locale}>
              <ZoneProvider>
                <Router base="/portal">{children}</Router>
              </ZoneProvider>
            </LocaleProvider>
          </LocaleProvider>
        </PembloProvider>
      </AppModeProvider>
    </HostTypeProvider>
  </SettingsProvider>
);

type SessionProviderProps = { backEnd: BackEnd; onSignOut: () => void; children: ReactNode };

/** Provides the login state and the tokens for the back ends. */
function SessionProvider({ backEnd, onSignOut, children }: SessionProviderProps) {
  // The initializer runs once per mount, so both context values keep their identity and don't make
  // their consumers render again. It also captures the first backEnd and onSignOut. The callback
  // may be captured, because it only calls a state setter, which React keeps stable. A different
  // backEnd would take effect only after a remount.
  const [{ auth, api }] = useState(() => {
    // Asks the back end on each call and keeps no token here, so any caching or renewal is up to
    // backEnd.
    const getAccessToken = async () => (await backEnd.getToken()).accessToken;
    // The state is constant, because this provider is only mounted while the user is signed in.
    // Signing out removes it instead of changing these flags.
    const auth: Auth = {
      isLoading: false,
      isAuthenticated: true,
      // Does nothing, because signing in is handled by the message that Portal shows in place of
      // this tree.
      login: () => null,
      logout: onSignOut,
      getAccessToken,
      getIdTokenClaims: async () => (await backEnd.getToken()).idTokenClaims as Record<string, unknown>,
    };
    // Uses the same token function and logout callback as auth, so both contexts stand for one
    // session.
    const api: FundingApi = {
      source: 'hub',
      isAuth0Enabled: true,
      getToken: getAccessToken,
      logout: onSignOut,
      redirectToAgreementsPage,
      redirectToVerifyEmailPage,
    };
    return { auth, api };
  });
  return (
    <AuthContext value={auth}>
      <FundingApiContext value={api}>{children}</FundingApiContext>
    </AuthContext>
  );
}

/** Provides the user's data and the overlays for the pages. */
const CustomerProviders = ({ appEnv, children }: { appEnv: FundingAppEnv; children: ReactNode }) => (
  <HalvixProvider appEnv={appEnv} dispatchListenerRef={null}>
    <AnalyticsProvider enabled>
      <UserProvider>
        <RolloutProvider>
          <DivisionConfigProvider onNotAllowedDivision={() => undefined}>
            <ToastProvider>
              <ModalProvider>
                {/* The header menus and the selects need all the providers above. */}
                <MenuProvider>
                  <SelectProvider>
                    <DrawerProvider fixed>{children}</DrawerProvider>
                  </SelectProvider>
                </MenuProvider>
              </ModalProvider>
            </ToastProvider>
          </DivisionConfigProvider>
        </RolloutProvider>
      </UserProvider>
    </AnalyticsProvider>
  </HalvixProvider>
);
