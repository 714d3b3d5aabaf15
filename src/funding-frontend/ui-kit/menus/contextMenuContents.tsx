import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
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

/** Tools, help and settings, for small windows. */
export function MoreMenuSmallContextMenuContent(props: MoreMenuProps & Closing) {
  const [page, goTo] = useState<MenuPageName>('top');
  return <MorePages {...props} {...{ page, goTo }} />;
}

export function ToolsOptionsContextMenuContent(props: ToolsProps & Closing) {
  const [page, goTo] = useState<MenuPageName>('tools');
  return (
    <View style={styles.tools}>
      <ToolsPages {...props} {...{ page, goTo }} isSmall={false} />
    </View>
  );
}

export function SettingsOptionsContextMenuContent(props: PreferencesProps & Closing) {
  const [page, goTo] = useState<MenuPageName>('settings');
  return (
    <View style={styles.settings}>
      <PreferencesPages {...props} {...{ page, goTo }} />
    </View>
  );
}

const styles = StyleSheet.create({
  tools: { minWidth: 350, paddingBottom: GridBasis },
  settings: { minWidth: 390, maxHeight: 680, paddingBottom: GridBasis },
});
