import { type ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { GridBasis } from '~/design-system';
import { ScrollShadow } from '../../screen-kit/sheets/ScrollShadow';
import { useScrollOverflow } from '../../screen-kit/sheets/useScrollOverflow';

/** Sheet content with a fixed button at the bottom. Scrolls if it doesn't fit into the sheet. */
export function SheetBody({ children, button }: { children?: ReactNode; button: ReactNode }) {
  const { isTooLong, scrollProps } = useScrollOverflow();
  return (
    <View style={styles.body}>
      <ScrollView
        // Disabled if there is nothing to scroll, so that a swipe reaches the sheet and closes it.
        scrollEnabled={isTooLong}
        {...scrollProps}
        contentContainerStyle={styles.content}
      >
        {children}
      </ScrollView>
      <View style={styles.footer}>
        {isTooLong && <ScrollShadow gap={SHEET_PADDING} />}
        {button}
      </View>
    </View>
  );
}

const SHEET_PADDING = 2 * GridBasis;

const styles = StyleSheet.create({
  body: { flex: 1, gap: SHEET_PADDING, padding: SHEET_PADDING },
  content: { flexGrow: 1, gap: SHEET_PADDING },
  footer: { gap: GridBasis },
});
