import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTheme } from '../theme/useTheme';

/** Any wider, and the eye loses the way from a name to its figure. */
const COLUMN_WIDTH = 640;

/** Keeps a screen together in a wide window, in its middle. */
export const ContentColumn = ({ children }: { children: ReactNode }) => <View style={styles.column}>{children}</View>;

/** The room on each side of the column, for bars and lists that reach across the window themselves. */
export const useContentColumnInset = (): number => Math.max((useTheme().zone.layout.width - COLUMN_WIDTH) / 2, 0);

const styles = StyleSheet.create({
  column: { flexGrow: 1, flexShrink: 1, minHeight: 0, width: '100%', maxWidth: COLUMN_WIDTH, alignSelf: 'center' },
});
