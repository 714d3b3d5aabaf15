import { ScrollView, StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import {
  Badge,
  BadgeSize,
  BadgeType,
  Divider,
  GridBasis,
  type IconName,
  SidebarSectionItem,
  SidebarSubsectionItem,
  SubMenuHeader,
  Text,
  TextSize,
  TextWeight,
  useTheme,
} from '~/design-system/funding-ui-kit';
import { useLocation, useNavigate } from '~/page-kit';
import { browser } from '~/platform/browser';
import { type FundingMessage } from '../../translations';
import { kitMessages } from '../kitMessages';
import { openInNewTabAndTrack, type OnTrack, redirectTo } from '../links';
import { SideMenuNavbar, type SideMenuProps } from './SideMenuNavbar';

export enum SidebarItemsConfigType {
  /** Leads out of the portal. */
  LINK,
  /** A page of the portal. */
  SITE_LINK,
  SECTION,
}

type SidebarLinkConfig = {
  type: SidebarItemsConfigType.LINK | SidebarItemsConfigType.SITE_LINK;
  label: FundingMessage;
  secondLabel?: FundingMessage;
  link: string;
  event: string;
  iconName?: IconName;
};
export type SidebarItemConfig =
  | SidebarLinkConfig
  | {
      type: SidebarItemsConfigType.SECTION;
      label: FundingMessage;
      iconName?: IconName;
      subsectionItems: readonly SidebarLinkConfig[];
    };

export type SidebarProps = {
  sidebarConfig: readonly SidebarItemConfig[];
  onTrack: OnTrack;
  onClose?: () => void;
  /** Called with each page of the portal that opens, also with the one that shows. */
  onPageOpen?: () => void;
  isIraUser?: boolean;
};

/** "/funding" is also active on "/funding-history": the pages of one kind begin alike. */
export function isActiveLink(link: string, pathname: string) {
  if (link === '/') return pathname === '/';
  return link.includes('reports/') ? pathname.endsWith(link) : pathname.startsWith(link);
}

/** Whether the page behind the link shows, whatever its address says besides. */
const isCurrentPage = (link: string, pathname: string) => pathname === link || pathname.startsWith(`${link}/`);

/** The portal's pages, as a list. */
export function Sidebar({ sidebarConfig, onTrack, onClose, onPageOpen, isIraUser = false }: SidebarProps) {
  const { lang } = useLocale();
  const { pathname } = useLocation();
  const navigate = useNavigate();

  /** On iPhones and iPads a new tab would open behind the page. */
  const opensNewTab = ({ type }: SidebarLinkConfig) =>
    type === SidebarItemsConfigType.LINK && browser.getMobileOS() !== 'ios';
  const getItemProps = (item: SidebarLinkConfig) => {
    const isActive = isActiveLink(item.link, pathname);
    // Whoever opens the page on which they are gets back from it with one step, as before.
    const open = (link: string) => {
      navigate(link, { replace: isActive && isCurrentPage(link, pathname) });
      onPageOpen?.();
    };
    return {
      label: lang(item.label),
      secondLabel: item.secondLabel && lang(item.secondLabel),
      link: item.link,
      event: item.event,
      isActive,
      onClose,
      onTrack: opensNewTab(item) ? (event: string) => openInNewTabAndTrack(onTrack, event, item.link) : onTrack,
      onPress: item.type === SidebarItemsConfigType.LINK ? redirectTo : open,
    };
  };
  return (
    <View role="navigation">
      {isIraUser && <IraBanner />}
      {sidebarConfig.map((item) =>
        item.type === SidebarItemsConfigType.SECTION ? (
          <View key={item.label.id} style={styles.section}>
            <SidebarSectionItem label={lang(item.label)} iconName={item.iconName}>
              {item.subsectionItems.map((entry) => (
                <SidebarSubsectionItem key={entry.link} {...getItemProps(entry)} />
              ))}
            </SidebarSectionItem>
          </View>
        ) : (
          <SidebarSectionItem key={item.link} {...getItemProps(item)} iconName={item.iconName} />
        ),
      )}
    </View>
  );
}

/** The list as a column that stays. */
export function SidebarDesktop(props: SidebarProps) {
  const { colors } = useTheme();
  return (
    <View style={[styles.column, { backgroundColor: colors.backgroundPrimary }]}>
      <Sidebar {...props} />
    </View>
  );
}

/** The list in a panel at the page's edge. */
export function MenuMedium({ expanded, ...list }: SidebarProps & SideMenuProps) {
  const { lang } = useLocale();
  return (
    <SideMenuNavbar expanded={expanded} onClose={list.onClose} aria-label={lang(kitMessages.menu)}>
      <ScrollView>
        <SubMenuHeader label="" onClose={list.onClose} />
        <Divider margin={[0, 0, 1]} />
        <Sidebar {...list} />
      </ScrollView>
    </SideMenuNavbar>
  );
}

/** The list in a context menu. */
export const MenuSmallContextMenuContent = (list: SidebarProps & { onClose: () => void }) => (
  <>
    <SubMenuHeader label="" onClose={list.onClose} />
    <Divider />
    <Divider />
    <Divider margin={[0, 0, 1]} />
    <Sidebar {...list} />
  </>
);

function IraBanner() {
  const { lang } = useLocale();
  const { colors } = useTheme();
  const { iraAccount, iraBannerMessage, iraRestriction } = kitMessages.ira;
  const restrictions = (
    <Text size={TextSize.size12} weight={TextWeight.SemiBold}>
      {lang(iraRestriction)}
    </Text>
  );
  return (
    <View style={[styles.ira, { backgroundColor: colors.fieldPrimary }]}>
      <View style={styles.iraBadge}>
        <Badge type={BadgeType.Neutral} size={BadgeSize.Medium} label={lang(iraAccount)} />
      </View>
      <Text size={TextSize.size12}>{lang(iraBannerMessage, { restrictions })}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  section: { marginBottom: GridBasis },
  column: { width: 300, flexGrow: 1, paddingTop: 2 * GridBasis },
  ira: { gap: GridBasis, margin: GridBasis, padding: 1.5 * GridBasis, borderRadius: 0.5 * GridBasis },
  iraBadge: { alignSelf: 'flex-start' },
});
