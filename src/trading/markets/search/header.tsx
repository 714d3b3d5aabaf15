import { Platform, StyleSheet, View, type ViewProps } from 'react-native';
import { initialWindowMetrics } from 'react-native-safe-area-context';

/** In pixels. On iPhones it makes room for the status bar. */
export const HEADER_HEIGHT = 40 + (Platform.OS === 'ios' ? (initialWindowMetrics?.insets.top ?? 0) : 50);

/** Lies above the list, and lets the screen's own colour through. */
export const Header = (props: ViewProps) => <View {...props} style={[styles.header, props.style]} />;

/** Takes the room that the buttons leave. */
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
