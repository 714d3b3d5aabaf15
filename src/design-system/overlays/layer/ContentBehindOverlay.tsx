import { type ReactNode } from 'react';
import { Platform, StyleSheet, View } from 'react-native';

type Props = { isCovered: boolean; children?: ReactNode };

/**
 * Content that a sheet can cover. Browsers and iPhones keep screen readers inside the sheet. On Android, they would
 * continue with the content behind it.
 */
export function ContentBehindOverlay({ isCovered, children }: Props) {
  if (Platform.OS !== 'android') return children;
  return (
    // If the view could collapse, it would only be created when it is covered, and all of its content would have to be
    // moved into it.
    <View collapsable={false} aria-hidden={isCovered} style={styles.filling}>
      {children}
    </View>
  );
}

// As high as its content or the available space, so that the layout doesn't change.
const styles = StyleSheet.create({ filling: { flexGrow: 1, flexShrink: 1 } });
