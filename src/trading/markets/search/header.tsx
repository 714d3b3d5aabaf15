import { Platform, StyleSheet, View, type ViewProps } from 'react-native';
import { initialWindowMetrics } from 'react-native-safe-area-context';

/** Height of the search header in pixels, including the status bar on iPhones. */
export const HEADER_HEIGHT = 40 + (Platform.OS === 'ios' ? (initialWindowMetrics?.insets.top ?? 0) : 50);

/** Transparent header above the list. */
export const Header = (props: ViewProps) => <View {...props} style={[styles.header, props.style]} />;

/** Wrapper for the search field. Fills the space between the header's buttons. */
export const InputWrapper = (props: ViewProps) => <View {...props} style={styles.input} />;

const styles = StyleSheet.create({
  header: {
    height: HEADER_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    zIndex: 1,
  },
  input: { flex: 1, minWidth: 0 },
});
