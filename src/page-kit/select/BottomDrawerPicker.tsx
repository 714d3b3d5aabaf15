/*
 * Lays out a drawer as a column: a header with the title and a cancel text, a divider, the
 * scrolling rows and an optional part at the bottom. It holds no state and knows nothing about
 * selection. The caller draws the rows and handles presses on them, and must itself close the
 * drawer when onClose is called.
 */
import { type ReactNode } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { arrowKeyListProps, tabOrderRowProps, useLocale } from '~/design-system';
import {
  Divider,
  GridVariant,
  Text,
  TextAlign,
  TextSize,
  TextVariant,
  TextWeight,
  useTheme,
} from '~/design-system/funding-ui-kit';
import { type MessageDescriptor } from '../locales/MessageDescriptor';

type Props<Item> = {
  title?: string;
  onClose: () => void;
  data: readonly Item[];
  renderItem: (row: { item: Item }) => React.ReactElement | null;
  /**
   * Keys must be unique within the data, because the list uses them to tell its rows apart.
   */
  keyExtractor: (item: Item) => string;
  leftSlot?: ReactNode;
  /**
   * Stays in place above the rows while they scroll, unlike the footer.
   */
  topSlot?: ReactNode;
  bottomSlot?: ReactNode;
  /** Rendered after the last row. Scrolls with the list. */
  footer?: React.ReactElement;
  labels: { cancel: MessageDescriptor };
};

/** Selection list that fills a drawer. */
export function BottomDrawerPicker<Item>({
  title,
  onClose,
  data,
  renderItem,
  keyExtractor,
  leftSlot,
  topSlot,
  bottomSlot,
  footer,
  labels,
}: Props<Item>) {
  const { lang } = useLocale();
  const { colors } = useTheme();
  // Up to 20 rows are drawn in the first pass, and longer lists start with half of theirs: 20
  // items give 20 rows, 21 give 10. Rows handle taps while the keyboard is open, so choosing one
  // after typing in a field above the list takes one tap instead of two.
  return (
    <View testID="drawer-select" style={[styles.picker, { backgroundColor: colors.backgroundPrimary }]}>
      <View style={styles.header}>
        <View style={styles.start}>
          <View style={leftSlot ? styles.left : styles.free}>{leftSlot}</View>
          <View style={[styles.title, !leftSlot && styles.longTitle]}>
            <Text size={TextSize.size16} weight={TextWeight.Bold} align={TextAlign.Center}>
              {title}
            </Text>
          </View>
        </View>
        <View style={styles.side}>
          <Text size={TextSize.size12} variant={TextVariant.Secondary} align={TextAlign.Right} onPress={onClose}>
            {lang(labels.cancel)}
          </Text>
        </View>
      </View>
      <Divider />
      <View {...arrowKeyListProps} style={styles.list}>
        {topSlot}
        <FlatList
          style={styles.list}
          data={data}
          renderItem={(row) => <View {...tabOrderRowProps}>{renderItem(row)}</View>}
          keyExtractor={keyExtractor}
          ListFooterComponent={footer}
          initialNumToRender={data.length <= 20 ? data.length : Math.floor(data.length / 2)}
          showsVerticalScrollIndicator={false}
          keyboardShouldPersistTaps="handled"
        />
      </View>
      {bottomSlot}
    </View>
  );
}

const row = { flexDirection: 'row', alignItems: 'center' } as const;
/**
 * Separates the title from both sides of the header. With or without a left slot, the title
 * normally starts 68 pixels plus this gap from the left, which mirrors the right side and so
 * centers a short title.
 */
const HEADER_GAP = 2 * GridVariant.Tertiary;
/** Width of the longest translation of "Cancel", in pixels. */
const HEADER_SIDE_WIDTH = 68;
const styles = StyleSheet.create({
  picker: { flex: 1 },
  header: { ...row, gap: HEADER_GAP, minHeight: 48, paddingHorizontal: 4 * GridVariant.Tertiary },
  start: { ...row, flex: 1 },
  // A minimum width, because larger fonts need more space.
  side: { minWidth: HEADER_SIDE_WIDTH },
  left: { minWidth: HEADER_SIDE_WIDTH, marginRight: HEADER_GAP },
  // Without a left slot, a long title can use this space.
  free: { flexShrink: 1, width: HEADER_SIDE_WIDTH + HEADER_GAP },
  title: { flexGrow: 1, flexShrink: 1 },
  longTitle: { flexShrink: 0, maxWidth: '100%' },
  list: { flex: 1 },
});
