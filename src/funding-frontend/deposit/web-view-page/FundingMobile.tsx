/*
 * Entry points for the mobile deposit page, one standalone and one for the hub. Both connect to
 * the app through `useWebViewDeposit` and render nothing until the app has handed over its data,
 * then show `DepositInWebView` with it. Outside a web view, both fall back to a browser page that
 * either confirms a PayPal return or redirects.
 */
import { useEffect, useRef } from 'react';
import { type ScrollView, StyleSheet, View } from 'react-native';
import { Locale, PembloProvider, Theme } from '~/design-system/funding';
import { BannerWrapper, HostTypeProvider, SelectProvider, useLocation } from '~/page-kit';
import { browser } from '~/platform/browser';
import { AnalyticsProvider } from '../../core/analytics/AnalyticsProvider';
import { AnalyticsDataProvider } from '../../core/analytics/AnalyticsDataProvider';
import { type FundingApi, FundingApiContext, FundingSource } from '../../core/api/FundingApiContext';
import { LoadingPage } from '../../core/pages/LoadingPage';
import { useSettings } from '../../core/settings/SettingsProvider';
import { MainLayoutScrollContext } from '../../core/ui/MainLayoutScrollContext';
import { SafeAreaProvider } from '../../core/ui/SafeAreaProvider';
import { DivisionConfigProvider } from '../../core/user/DivisionConfigProvider';
import { RolloutProvider } from '../../core/user/RolloutProvider';
import { UserContext } from '../../core/user/UserProvider';
import { PaypalMobileConfirmationScreen } from '../../payment-methods/paypal/PaypalMobileConfirmationScreen';
import { getPaypalStatus, PaypalStatus } from '../../payment-methods/paypal/paypalStatus';
import { OverlayProvider } from '../../ui-kit/OverlayProvider';
import { DepositInWebView } from './DepositInWebView';
import { useWebViewDeposit } from './useWebViewDeposit';

/** Card deposit page for the app's web view, with its own React context providers. */
export function FundingMobile({ isHub = false }: { isHub?: boolean }) {
  // The hooks here come before the early returns below, because React needs the same hooks in the
  // same order on every render, and `isWebView` or `handover` may change between renders.
  const page = useWebViewDeposit();
  // Shared by `BannerWrapper`, which attaches it, and `MainLayoutScrollContext`, through which the
  // steps inside can scroll the page.
  const scrollView = useRef<ScrollView>(null);
  useDisableGestures();
  if (!page.isWebView) return <FundingMobileInBrowser isHub={isHub} />;
  const { handover, getToken, logout } = page;
  // The handover arrives with the app's INIT message, and the theme, locale, user and deposit
  // state below all come from it, so nothing can be rendered earlier.
  if (!handover) return null;
  // `logout` is the delayed one from `useWebViewDeposit`: the app closes the deposit on logout, so
  // the message waits until the user has seen the outcome of a payment.
  const api: FundingApi = {
    source: FundingSource.MOBILE_WEBVIEW,
    isAuth0Enabled: true,
    getToken,
    logout,
    // The web view shows no portal pages besides the deposit, so there is nowhere to redirect to
    // and the call does nothing.
    redirectToAgreementsPage: () => undefined,
    redirectToVerifyEmailPage: () => undefined,
  };
  // The "webView" host type also affects the steps inside: `CompletePage`, for example, then
  // leaves by closing the flow instead of opening the accounts.
  return (
    <HostTypeProvider hostType="webView">
      {/* The page is always in English, but uses the user's number and date formats. */}
      <PembloProvider theme={handover.theme} locale={handover.locale} translations={{}}>
        <SafeAreaProvider>
          <FundingApiContext value={api}>
            <UserContext value={handover.user}>
              <AnalyticsProvider enabled>
                <AnalyticsDataProvider source={FundingSource.MOBILE_WEBVIEW}>
                  <DivisionConfigProvider onNotAllowedDivision={() => undefined}>
                    <RolloutProvider>
                      <SelectProvider>
                        <OverlayProvider>
                          <BannerWrapper ref={scrollView}>
                            <MainLayoutScrollContext value={scrollView}>
                              <DepositInWebView page={page} handover={handover} path="/deposit" />
                            </MainLayoutScrollContext>
                          </BannerWrapper>
                        </OverlayProvider>
                      </SelectProvider>
                    </RolloutProvider>
                  </DivisionConfigProvider>
                </AnalyticsDataProvider>
              </AnalyticsProvider>
            </UserContext>
          </FundingApiContext>
        </SafeAreaProvider>
      </PembloProvider>
    </HostTypeProvider>
  );
}

/** Like `FundingMobile`, but for the hub, which already has the context providers. */
export function HubFundingMobile() {
  const page = useWebViewDeposit();
  useDisableGestures();
  if (!page.isWebView) return <FundingMobileInBrowser isHub />;
  // `DepositInWebView` reads only `state` from the handover, so the user, theme and locale sent by
  // the app have no effect here; the hub's own providers decide those. The path differs from the
  // standalone page because it has to match the hub's route.
  return page.handover ? <DepositInWebView page={page} handover={page.handover} path="/funding/deposit" /> : null;
}

/**
 * Shown if the page isn't in a web view. Users who return from PayPal get a button that opens the app. All others are
 * redirected to the portal's deposit page.
 */
function FundingMobileInBrowser({ isHub }: { isHub: boolean }) {
  const { pathname } = useLocation();
  const { paths, depositURL } = useSettings();
  // With a hub base of `/hub`, for example, this gives `/hub/funding/deposit`.
  const deposit = isHub ? `${paths.hubBaseUrl}/funding/deposit` : depositURL;
  // Any status but NONE counts as a return. The confirmation screen gets the same pathname and
  // works out the details itself.
  const isReturn = getPaypalStatus(pathname) !== PaypalStatus.NONE;
  // Runs after the loading page has rendered, which stays visible until the browser moves on. A
  // return from PayPal must not redirect, or the button that opens the app would disappear.
  useEffect(() => {
    if (!isReturn) browser.replacePage(deposit);
  }, [isReturn, deposit]);
  // Without a handover there is no theme or locale from the app, so both are fixed.
  // `FundingMobile` returns this component outside its own providers, which is why it brings its
  // own `PembloProvider`.
  return (
    <PembloProvider theme={Theme.Light} locale={Locale.en}>
      {isReturn ? (
        <PaypalMobileConfirmationScreen pathname={pathname} />
      ) : (
        <View style={styles.page}>
          <LoadingPage />
        </View>
      )}
    </PembloProvider>
  );
}

/** Disables zooming and overscrolling, so that the page feels native. */
const useDisableGestures = () => useEffect(() => browser.disableZoomAndOverscroll(), []);

const styles = StyleSheet.create({ page: { height: '100%' } });
