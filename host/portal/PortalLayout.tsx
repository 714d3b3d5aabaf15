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

/** Header, menus and the page that the address names. */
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
  // A wider or narrower window has other menus; this one doesn't come back by itself.
  if (sideMenu && !isMedium) setSideMenu(undefined);
  const [isServiceShown, setIsServiceShown] = useState(false);

  // From the menu a page begins anew, also for whoever is on it: after a payment "Deposit" means another one.
  const [visit, setVisit] = useState(0);

  // A new page begins at its top; the account in an address is a choice on the same page.
  const scrollView = useRef<ScrollView>(null);
  const page = useLocation().pathname.split('/', 3).join('/');
  useEffect(() => scrollView.current?.scrollTo({ y: 0, animated: false }), [page, visit]);

  useHeadingAsPageTitle(scrollView);

  const closeSideMenu = () => setSideMenu(undefined);
  const onTrack = (event: string, callback: () => void) => void track(event, callback);
  // The page opens once the event is sent: what is pressed while money moves doesn't lead away after that either.
  const onPagePress = (event: string, callback: () => void) => leave(() => onTrack(event, callback));
  const list = {
    sidebarConfig: sidebar,
    onTrack: onPagePress,
    // A payment may have begun while the event was on its way.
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
  // A scroll view has a transform, and what is fixed to the window would be fixed to it.
  main: { flex: 1, transform: 'none' },
  // Some pages keep narrower; the table of the funding history needs all of it.
  page: { width: '100%', maxWidth: 1300, alignSelf: 'center', padding: 3 * GridBasis },
});
