import { useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { GridBasis, useLocale, useTheme } from '~/design-system';
import { Modal, ModalSize } from '~/design-system/funding';
import {
  CustomerService,
  type FundingAppEnv,
  MainLayoutScrollContext,
  MenuMedium,
  MoreMenuMedium,
  OverlayProvider,
  PageBannerProvider,
  SidebarDesktop,
  useAnalytics,
  useCurrentUser,
  UserProfileMedium,
} from '~/funding-frontend';
import { useAuth } from '~/app-shell/auth';
import { requestSupportCode, Routes, useLeaveUnlessBlocked, useLocation, useResponsive } from '~/page-kit';
import { useHeadingAsPageTitle } from '../pageTitle';
import { links, liveChatUrl, supportCodeUrl } from './links';
import { NotFoundPage } from './pages/NotFoundPage';
import { PageErrorBoundary } from './PageErrorBoundary';
import { PortalHeader } from './PortalHeader';
import { routes } from './routes';
import { sidebar } from './sidebar';
import { type Preferences } from './usePreferences';

export type PortalLayoutProps = Preferences & {
  environment: FundingAppEnv;
  onEnvironmentSwitch: () => void;
  onSignOut: () => void;
};

export type SideMenu = 'menu' | 'more' | 'profile';

/** Header, menus and the page for the current URL. */
export function PortalLayout({
  locale,
  toggleTheme,
  chooseLocale,
  environment,
  onEnvironmentSwitch,
  onSignOut,
}: PortalLayoutProps) {
  const { colors } = useTheme();
  const { track } = useAnalytics();
  const { isMedium, isLargeOrMore } = useResponsive();
  const leave = useLeaveUnlessBlocked();
  const user = useCurrentUser() ?? {};
  const [sideMenu, setSideMenu] = useState<SideMenu>();
  // Only medium-sized windows have side menus. Close an open one when the window size changes, so that it doesn't
  // reappear later.
  if (sideMenu && !isMedium) setSideMenu(undefined);
  const [isServiceShown, setIsServiceShown] = useState(false);

  // Selecting a page in the menu restarts it, even if it is already open. After a payment, "Deposit" then starts a new
  // deposit.
  const [visit, setVisit] = useState(0);

  // New pages start at the top. Another account in the URL doesn't count as a new page.
  const scrollView = useRef<ScrollView>(null);
  const page = useLocation().pathname.split('/', 3).join('/');
  useEffect(() => scrollView.current?.scrollTo({ y: 0, animated: false }), [page, visit]);

  useHeadingAsPageTitle(scrollView);

  const closeSideMenu = () => setSideMenu(undefined);
  const onTrack = (event: string, callback: () => void) => void track(event, callback);
  // The page only opens after the analytics event has been sent, which can take up to a second. Ignore presses while a
  // payment is in progress. Otherwise, the page would open if the payment ended within that second.
  const onPagePress = (event: string, callback: () => void) => leave(() => onTrack(event, callback));
  const list = {
    sidebarConfig: sidebar,
    onTrack: onPagePress,
    // Check again, because a payment may have started while the event was being sent.
    onPageOpen: () => leave(() => setVisit((count) => count + 1)),
    isIraUser: user.is_ira,
  };
  const profile = {
    user,
    environment,
    environmentSwitchVisible: true,
    onEnvironmentSwitch: () => leave(onEnvironmentSwitch),
    onSignOutPress: () => leave(onSignOut),
  };
  const more = {
    ...links,
    user,
    onTrack,
    isMT5Enabled: true,
    showWebTerminal: true,
    onPressTorvekApi: () => void window.open(links.helpCenterUrl, '_blank', 'noopener'),
    onThemeChange: toggleTheme,
    onLocaleChange: chooseLocale,
    currentLocale: locale,
    launchChatbot: () => void window.open(liveChatUrl, '_blank', 'noopener'),
    showCustomerServiceInfo: () => {
      closeSideMenu();
      setIsServiceShown(true);
    },
  };
  return (
    <View style={[styles.portal, { backgroundColor: colors.background }]}>
      <OverlayProvider>
        <PortalHeader {...{ list, more, profile }} openSideMenu={setSideMenu} />
        <View style={styles.body}>
          {isLargeOrMore && (
            <View>
              <SidebarDesktop {...list} />
            </View>
          )}
          <ScrollView ref={scrollView} role="main" tabIndex={0} style={styles.main} contentContainerStyle={styles.page}>
            <PageBannerProvider>
              <MainLayoutScrollContext value={scrollView}>
                <PageErrorBoundary key={`${page} ${visit}`}>
                  <Routes routes={routes} otherwise={<NotFoundPage />} />
                </PageErrorBoundary>
              </MainLayoutScrollContext>
            </PageBannerProvider>
          </ScrollView>
        </View>
        <MenuMedium {...list} expanded={sideMenu === 'menu'} onClose={closeSideMenu} />
        <MoreMenuMedium {...more} expanded={sideMenu === 'more'} onClose={closeSideMenu} />
        <UserProfileMedium {...profile} expanded={sideMenu === 'profile'} onClose={closeSideMenu} />
        <CustomerServiceModal isShown={isServiceShown} onClose={() => setIsServiceShown(false)} />
      </OverlayProvider>
    </View>
  );
}

function CustomerServiceModal({ isShown, onClose }: { isShown: boolean; onClose: () => void }) {
  const { lang } = useLocale();
  const user = useCurrentUser() ?? {};
  const { getAccessToken } = useAuth();
  const generateSupportCode = async () => {
    const { code } = await requestSupportCode(supportCodeUrl, getAccessToken);
    return { ok: true, code };
  };
  return (
    <Modal
      visible={isShown}
      title={lang('customerService.title')}
      size={ModalSize.Medium}
      showCloseButton
      closeOnTouchOverlay
      onClose={onClose}
    >
      <CustomerService
        user={user}
        liveChatUrl={liveChatUrl}
        phones={['+1 555 0100 200', '+44 20 5550 0100']}
        faxes={['+1 555 0100 299']}
        generateSupportCode={generateSupportCode}
      />
    </Modal>
  );
}

const styles = StyleSheet.create({
  portal: { flex: 1 },
  body: { flex: 1, flexDirection: 'row' },
  // Scroll views have a transform, so elements with a fixed position would be relative to them instead of the window.
  main: { flex: 1, transform: 'none' },
  // Wide enough for the funding history table. Narrower pages limit their own width.
  page: { width: '100%', maxWidth: 1300, alignSelf: 'center', padding: 3 * GridBasis },
});
