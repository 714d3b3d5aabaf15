/*
 * Draws only the frame around its children: the colors are set inline because they come from the
 * current theme, while the fixed border measures stay in the style sheet.
 */
import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTheme } from '~/design-system';

/** Bordered card for a maintenance message in the accounts list. */
export function MaintenanceWindowCard({ children }: { children: ReactNode }) {
  const { backgroundPrimary, borderPrimary } = useTheme().colors;
  return (
    <View style={[styles.card, { backgroundColor: backgroundPrimary, borderColor: borderPrimary }]}>{children}</View>
  );
}

const styles = StyleSheet.create({ card: { borderWidth: 1, borderRadius: 4 } });
