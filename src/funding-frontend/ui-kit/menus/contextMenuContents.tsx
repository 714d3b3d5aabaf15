import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { shieldAgainstDoubleTap } from '~/design-system';
import { GridBasis } from '~/design-system/funding-ui-kit';
import { type ToolsProps } from '../tools/tools';
import {
  type MenuPageName,
  type MoreMenuProps,
  MoreMenuPages,
  type PreferencesProps,
  PreferencesMenuPages,
  ToolsMenuPages,
} from './MenuPages';

type ClosableProps = { onClose: () => void };

/** Returns the current page of a menu. Prevents the second tap of a double tap from pressing a row on the new page. */
function useMenuPage(first: MenuPageName) {
  const [page, setPage] = useState(first);
  const goTo = (next: MenuPageName) => {
    shieldAgainstDoubleTap();
    setPage(next);
  };
  return { page, goTo };
}

/** Menu with tools, help and settings for small and medium windows. */
export function MoreMenuSmallContextMenuContent(props: MoreMenuProps & ClosableProps) {
  const paging = useMenuPage('top');
  return <MoreMenuPages {...props} {...paging} />;
}

export function ToolsOptionsContextMenuContent(props: ToolsProps & ClosableProps) {
  const paging = useMenuPage('tools');
  return (
    <View style={styles.tools}>
      <ToolsMenuPages {...props} {...paging} isSmall={false} />
    </View>
  );
}

export function SettingsOptionsContextMenuContent(props: PreferencesProps & ClosableProps) {
  const paging = useMenuPage('settings');
  return (
    <View style={styles.settings}>
      <PreferencesMenuPages {...props} {...paging} />
    </View>
  );
}

const styles = StyleSheet.create({
  tools: { minWidth: 350, paddingBottom: GridBasis },
  settings: { minWidth: 390, maxHeight: 680, paddingBottom: GridBasis },
});
