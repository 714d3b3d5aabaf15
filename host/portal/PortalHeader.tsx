/*
 * Lays out the portal's header for three window sizes and connects its menus to the data and
 * callbacks that PortalLayout prepares. Large windows get separate menus for tools, help and
 * settings. Medium ones get buttons that only report which side menu to open, since PortalLayout
 * holds that state and renders those menus. Small ones get menus that open from the header itself
 * and receive their close function when their content is rendered.
 */
import { type ComponentProps } from 'react';
import { Pressable } from 'react-native';
import {
  Header,
  HeaderLogo,
  HelpOptionsContextMenu,
  HelpOptionsContextMenuContent,
  LeftHeader,
  MenuMediumButton,
  MenuSmallContextMenu,
  MenuSmallContextMenuContent,
  MoreMenuMediumButton,
  type MoreMenuProps,
  MoreMenuSmallContextMenu,
  MoreMenuSmallContextMenuContent,
  RightHeader,
  SettingsOptionsContextMenu,
  SettingsOptionsContextMenuContent,
  SwitcherLabel,
  ToolsOptionsContextMenu,
  ToolsOptionsContextMenuContent,
  TradeHubSwitcher,
  UserProfileContextMenu,
  UserProfileContextMenuContent,
  UserProfileHeader,
} from '~/funding-frontend';
import { useNavigate, useResponsive } from '~/page-kit';
import { tradingPlatformUrl } from './links';
import { type SideMenu } from './PortalLayout';

/**
 * The menu contents' onClose is left out, because each menu passes its own close function to
 * renderContent.
 */
type Props = {
  list: Omit<ComponentProps<typeof MenuSmallContextMenuContent>, 'onClose'>;
  more: MoreMenuProps;
  profile: Omit<ComponentProps<typeof UserProfileContextMenuContent>, 'onClose'>;
  /**
   * Called only from the medium layout. PortalLayout resets an open side menu in other window
   * sizes.
   */
  openSideMenu: (menu: SideMenu) => void;
};

/**
 * Portal header. In narrower windows, items that don't fit are moved into menus. On small screens, these menus cover
 * the whole window.
 */
export function PortalHeader({ list, more, profile, openSideMenu }: Props) {
  const navigate = useNavigate();
  const { isSmallOrLess, isMedium, isLargeOrMore } = useResponsive();
  const { user, environment } = profile;
  // Needed only for the medium profile button. The profile menu of the other sizes takes user and
  // environment directly.
  const avatar = { firstName: user.first_name, lastLame: user.last_name, environment };
  /** Closes the menu first, because customer service opens in its own dialog. */
  const createHelpMenuProps = (close: () => void) => ({
    ...more,
    // Replaces the callback from the spread above, so it must come after it. The help menu and the
    // small "more" menu both use it.
    showCustomerServiceInfo() {
      close();
      more.showCustomerServiceInfo?.();
    },
  });
  // The profile has two forms rather than three: medium windows open a side menu, while small and
  // large ones share the context menu. The switcher loads the trading platform as a new document,
  // so the portal's state is lost, whereas the logo navigates within the portal.
  return (
    <Header isSmallHeader={isSmallOrLess}>
      <LeftHeader isSmallHeader={isSmallOrLess}>
        <HeaderLogo smallLogo={isSmallOrLess} onPress={() => navigate('/accounts')} />
        <TradeHubSwitcher
          activeLabel={SwitcherLabel.RIGHT}
          isSmallSwitcher={isSmallOrLess}
          onChange={() => window.location.assign(tradingPlatformUrl)}
        />
      </LeftHeader>
      <RightHeader isSmallHeader={isSmallOrLess}>
        {isLargeOrMore && (
          <ToolsOptionsContextMenu
            renderContent={(close) => <ToolsOptionsContextMenuContent {...more} onClose={close} />}
          />
        )}
        {isLargeOrMore && (
          <HelpOptionsContextMenu
            renderContent={(close) => <HelpOptionsContextMenuContent {...createHelpMenuProps(close)} />}
          />
        )}
        {isLargeOrMore && (
          <SettingsOptionsContextMenu
            renderContent={(close) => <SettingsOptionsContextMenuContent {...more} onClose={close} />}
          />
        )}
        {isMedium && <MoreMenuMediumButton onPress={() => openSideMenu('more')} />}
        {isSmallOrLess && (
          <MoreMenuSmallContextMenu
            renderContent={(close) => (
              <MoreMenuSmallContextMenuContent {...createHelpMenuProps(close)} onClose={close} />
            )}
          />
        )}
        {isMedium ? (
          <Pressable role="button" aria-haspopup="dialog" onPress={() => openSideMenu('profile')}>
            <UserProfileHeader {...avatar} />
          </Pressable>
        ) : (
          <UserProfileContextMenu
            user={user}
            environment={environment}
            renderContent={(close) => <UserProfileContextMenuContent {...profile} onClose={close} />}
          />
        )}
        {isMedium && <MenuMediumButton onPress={() => openSideMenu('menu')} />}
        {isSmallOrLess && (
          <MenuSmallContextMenu renderContent={(close) => <MenuSmallContextMenuContent {...list} onClose={close} />} />
        )}
      </RightHeader>
    </Header>
  );
}
