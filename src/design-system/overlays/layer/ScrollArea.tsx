import { type ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

/** Area that is as high as its content, and scrolls if there is less space. */
export function ScrollArea({ children }: { children: ReactNode }) {
  return (
    <ScrollView style={styles.area} contentContainerStyle={styles.content} keyboardShouldPersistTaps="handled">
      {children}
    </ScrollView>
  );
}

const styles = StyleSheet.create({ area: { flexGrow: 1, flexShrink: 1 }, content: { flexGrow: 1 } });
