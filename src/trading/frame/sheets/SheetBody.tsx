import { type ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { GridBasis } from '~/design-system';
import { MoreBelow } from '../../screen-kit/sheets/MoreBelow';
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
      <View style={styles.foot}>
        {isTooLong && <MoreBelow gap={SPACE} />}
        {button}
      </View>
    </View>
  );
}

const SPACE = 2 * GridBasis;

const styles = StyleSheet.create({
  body: { flex: 1, gap: SPACE, padding: SPACE },
  content: { flexGrow: 1, gap: SPACE },
  foot: { gap: GridBasis },
});
