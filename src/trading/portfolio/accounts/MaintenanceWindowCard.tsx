import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTheme } from '~/design-system';

/** A bordered place for the notice of a maintenance among other cards. */
export function MaintenanceWindowCard({ children }: { children: ReactNode }) {
  const { backgroundPrimary, borderPrimary } = useTheme().colors;
  return (
    <View style={[styles.card, { backgroundColor: backgroundPrimary, borderColor: borderPrimary }]}>{children}</View>
  );
}

const styles = StyleSheet.create({ card: { borderWidth: 1, borderRadius: 4 } });
