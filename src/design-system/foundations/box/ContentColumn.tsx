import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTheme } from '../theme/useTheme';

/** Maximum width in pixels. In a wider column, it would be hard to match labels with their values. */
const COLUMN_WIDTH = 640;

/** Limits the width of a screen's content and centres it in wide windows. */
export const ContentColumn = ({ children }: { children: ReactNode }) => <View style={styles.column}>{children}</View>;

/** Returns the space on each side of the column, for full-width bars and lists. */
export const useContentColumnInset = (): number => Math.max((useTheme().zone.layout.width - COLUMN_WIDTH) / 2, 0);

const styles = StyleSheet.create({
  column: { flexGrow: 1, flexShrink: 1, minHeight: 0, width: '100%', maxWidth: COLUMN_WIDTH, alignSelf: 'center' },
});
