import { type ReactNode } from 'react';
import { Platform, ScrollView, StyleSheet, View, type ViewStyle } from 'react-native';

/**
 * As high as its content, and scrolled where there is less room. On the web it is a plain box,
 * so that content which fills the room and scrolls by itself still can.
 */
export function ScrollArea({ children }: { children: ReactNode }) {
  if (Platform.OS === 'web') return <View style={[styles.area, scrolled]}>{children}</View>;
  return (
    <ScrollView style={styles.area} contentContainerStyle={styles.content} keyboardShouldPersistTaps="handled">
      {children}
    </ScrollView>
  );
}

const scrolled = { overflow: 'auto' } as unknown as ViewStyle;

const styles = StyleSheet.create({ area: { flexGrow: 1, flexShrink: 1 }, content: { flexGrow: 1 } });
