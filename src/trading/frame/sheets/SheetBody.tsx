import { type ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { GridBasis } from '~/design-system';
import { useIsTooLong } from '../../screen-kit/sheets/useIsTooLong';

/** The inside of a sheet: its content, which scrolls when the sheet is too low for it, above a button that stays. */
export function SheetBody({ children, button }: { children?: ReactNode; button: ReactNode }) {
  const { isTooLong, scrollProps } = useIsTooLong();
  return (
    <View style={styles.body}>
      <ScrollView
        // Where nothing scrolls, a swipe is for the sheet.
        scrollEnabled={isTooLong}
        {...scrollProps}
        contentContainerStyle={styles.content}
      >
        {children}
      </ScrollView>
      {button}
    </View>
  );
}

const styles = StyleSheet.create({
  body: { flex: 1, gap: 2 * GridBasis, padding: 2 * GridBasis },
  content: { flexGrow: 1, gap: 2 * GridBasis },
});
