import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { TextAlign, TextSize, TextWeight } from '../../foundations/text/enumerations';
import { Text } from '../../foundations/text/Text';
import { GridBasis } from '../../foundations/theme/grid';
import { useTheme } from '../../foundations/theme/useTheme';

export interface BottomSheetProps {
  title?: string;
  slotLeft?: ReactNode;
  slotRight?: ReactNode;
  /** Displayed in its own row below the header. */
  slotTop?: ReactNode;
  slotBottom?: ReactNode;
  children?: ReactNode;
}

/** Bottom sheet layout with a title between two slots, the content, and a slot at the bottom. */
export function BottomSheet({ title, slotLeft, slotRight, slotTop, slotBottom, children }: BottomSheetProps) {
  const { colors } = useTheme();
  return (
    <View style={styles.container}>
      <View style={[styles.header, { borderBottomColor: colors.borderSecondary }]}>
        {slotLeft}
        <View style={styles.title}>
          <Text
            role="heading"
            aria-level={2}
            size={TextSize.size16}
            weight={TextWeight.Medium}
            align={TextAlign.Center}
            numberOfLines={1}
            ellipsizeMode="tail"
          >
            {title}
          </Text>
        </View>
        {slotRight}
      </View>
      {slotTop && <View style={styles.slotTop}>{slotTop}</View>}
      <View style={styles.content}>{children}</View>
      {slotBottom}
    </View>
  );
}

/** Bottom padding of the sheet, in pixels. */
export const BOTTOM_SHEET_PADDING = 4 * GridBasis;

const styles = StyleSheet.create({
  container: { flex: 1, paddingBottom: BOTTOM_SHEET_PADDING },
  header: { flexDirection: 'row', justifyContent: 'center', height: 8 * GridBasis, borderBottomWidth: 1 },
  title: { flex: 1, justifyContent: 'center', marginHorizontal: 2 * GridBasis },
  slotTop: { marginTop: 2 * GridBasis, marginHorizontal: 2 * GridBasis },
  content: { flex: 1, paddingTop: GridBasis },
});
