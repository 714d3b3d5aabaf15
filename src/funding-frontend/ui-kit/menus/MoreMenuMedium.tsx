import { ScrollView } from 'react-native';
import { useLocale } from '~/design-system';
import { kitMessages } from '../kitMessages';
import { MoreMenuSmallContextMenuContent } from './contextMenuContents';
import { type MoreMenuProps } from './MenuPages';
import { SideMenuNavbar, type SideMenuProps } from './SideMenuNavbar';

/** Tools, help and settings in a panel at the page's edge. It begins anew once the panel has gone. */
export function MoreMenuMedium({ expanded, ...more }: MoreMenuProps & SideMenuProps) {
  const { lang } = useLocale();
  return (
    <SideMenuNavbar expanded={expanded} onClose={more.onClose} aria-label={lang(kitMessages.more)}>
      <ScrollView>
        <MoreMenuSmallContextMenuContent {...more} />
      </ScrollView>
    </SideMenuNavbar>
  );
}
