import { type ReactNode } from 'react';
import { Platform, StyleSheet, View } from 'react-native';

type Props = { isCovered: boolean; children?: ReactNode };

/**
 * Content that a sheet can cover. Browsers and iPhones keep screen readers inside the sheet. On Android, the covered
 * content has to be hidden from screen readers.
 */
export function ContentBehindOverlay({ isCovered, children }: Props) {
  if (Platform.OS !== 'android') return children;
  return (
    // If the view were collapsable, it would only be created once it is covered, and all of its content would have to
    // be moved into it.
    <View collapsable={false} aria-hidden={isCovered} style={styles.filling}>
      {children}
    </View>
  );
}

// Lets the view fill the available space, so that it doesn't change the layout.
const styles = StyleSheet.create({ filling: { flexGrow: 1, flexShrink: 1 } });
