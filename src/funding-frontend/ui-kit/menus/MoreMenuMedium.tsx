import { ScrollView } from 'react-native';
import { useLocale } from '~/design-system';
import { kitMessages } from '../kitMessages';
import { MoreMenuSmallContextMenuContent } from './contextMenuContents';
import { type MoreMenuProps } from './MenuPages';
import { SideMenuNavbar, type SideMenuProps } from './SideMenuNavbar';

/** Side menu for tools, help and settings. Returns to its first page after closing. */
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
