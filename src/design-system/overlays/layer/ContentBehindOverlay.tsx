import { type ReactNode } from 'react';
import { Platform, StyleSheet, View } from 'react-native';

type Props = { isCovered: boolean; children?: ReactNode };

/**
 * What a sheet lies over. Browsers and iPhones keep a screen reader in the sheet by themselves; on Android it would go on
 * through all that stands behind.
 */
export function ContentBehindOverlay({ isCovered, children }: Props) {
  if (Platform.OS !== 'android') return children;
  return (
    // Not collapsable: else it would become a view only when it is covered, and all that stands in it would move there.
    <View collapsable={false} aria-hidden={isCovered} style={styles.filling}>
      {children}
    </View>
  );
}

// As high as what it holds, or as there is room: it changes no layout.
const styles = StyleSheet.create({ filling: { flexGrow: 1, flexShrink: 1 } });
