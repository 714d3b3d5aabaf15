import { type ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { GridBasis } from '~/design-system';

/** The inside of a sheet: its content, which scrolls when the sheet is too low for it, above a button that stays. */
export const SheetBody = ({ children, button }: { children?: ReactNode; button: ReactNode }) => (
  <View style={styles.body}>
    <ScrollView contentContainerStyle={styles.content}>{children}</ScrollView>
    {button}
  </View>
);

const styles = StyleSheet.create({
  body: { flex: 1, gap: 2 * GridBasis, padding: 2 * GridBasis },
  content: { flexGrow: 1, gap: 2 * GridBasis },
});
