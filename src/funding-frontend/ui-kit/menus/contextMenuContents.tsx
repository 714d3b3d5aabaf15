import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { shieldPress } from '~/design-system';
import { GridBasis } from '~/design-system/funding-ui-kit';
import { type ToolsProps } from '../tools/tools';
import {
  type MenuPageName,
  type MoreMenuProps,
  MorePages,
  type PreferencesProps,
  PreferencesPages,
  ToolsPages,
} from './MenuPages';

type Closing = { onClose: () => void };

/** The second tap on what leads to a page presses none of its rows. */
function usePaging(first: MenuPageName) {
  const [page, setPage] = useState(first);
  const goTo = (next: MenuPageName) => {
    shieldPress();
    setPage(next);
  };
  return { page, goTo };
}

/** Tools, help and settings, for small windows. */
export function MoreMenuSmallContextMenuContent(props: MoreMenuProps & Closing) {
  const paging = usePaging('top');
  return <MorePages {...props} {...paging} />;
}

export function ToolsOptionsContextMenuContent(props: ToolsProps & Closing) {
  const paging = usePaging('tools');
  return (
    <View style={styles.tools}>
      <ToolsPages {...props} {...paging} isSmall={false} />
    </View>
  );
}

export function SettingsOptionsContextMenuContent(props: PreferencesProps & Closing) {
  const paging = usePaging('settings');
  return (
    <View style={styles.settings}>
      <PreferencesPages {...props} {...paging} />
    </View>
  );
}

const styles = StyleSheet.create({
  tools: { minWidth: 350, paddingBottom: GridBasis },
  settings: { minWidth: 390, maxHeight: 680, paddingBottom: GridBasis },
});
