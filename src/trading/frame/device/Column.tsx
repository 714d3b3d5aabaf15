import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

/** Keeps a form together in a wide window, in its middle. */
export const Column = ({ children }: { children: ReactNode }) => <View style={styles.column}>{children}</View>;

const styles = StyleSheet.create({
  column: { flexGrow: 1, flexShrink: 1, minHeight: 0, width: '100%', maxWidth: 640, alignSelf: 'center' },
});
