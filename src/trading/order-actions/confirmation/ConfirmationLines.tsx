/*
 * Lays out the text of a confirmation sheet as a full-width column of centred lines, half a grid
 * unit apart. A line takes a plain string, so callers format and join their text first.
 */
import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { GridBasis, Text, TextAlign, TextSize, TextWeight } from '~/design-system';

export const ConfirmationLines = ({ children }: { children: ReactNode }) => (
  <View style={styles.lines}>{children}</View>
);

export const ConfirmationLine = ({ children }: { children: string }) => (
  <Text size={TextSize.size16} weight={TextWeight.Medium} align={TextAlign.Center}>
    {children}
  </Text>
);

const styles = StyleSheet.create({ lines: { width: '100%', alignItems: 'center', gap: 0.5 * GridBasis } });
