import { type Ref } from 'react';
import { FlatList, ScrollView, StyleSheet, View } from 'react-native';
import { useTheme } from '../../foundations/theme/useTheme';
import { getRowLayout } from './rowOffsets';
import { SCROLL_THROTTLE_MS, type TableListProps } from './TableListProps';

/** Table list for phones. The whole table scrolls horizontally, and the rows scroll vertically below the header. */
export function TableList<Item extends object>({
  header,
  rows,
  renderRow,
  rowOffsets,
  columnLayout,
  initialNumberOfRows,
  onScroll,
  'aria-label': label,
  testID,
  ref,
}: TableListProps<Item>) {
  const { colors } = useTheme();
  return (
    <ScrollView horizontal style={[styles.fill, { backgroundColor: colors.backgroundPrimary }]}>
      <View role="table" aria-label={label} style={{ width: columnLayout.totalWidth }}>
        {header}
        <FlatList
          ref={ref as Ref<FlatList<Item>>}
          testID={testID}
          data={rows}
          renderItem={({ item, index }) => <>{renderRow(item, index)}</>}
          keyExtractor={(_, index) => String(index)}
          getItemLayout={(_, index) => getRowLayout(rowOffsets, index)}
          // Rows are cheap and their positions are known, so many are rendered in advance for fast scrolling.
          initialNumToRender={initialNumberOfRows}
          maxToRenderPerBatch={30}
          updateCellsBatchingPeriod={16}
          windowSize={11}
          scrollEventThrottle={SCROLL_THROTTLE_MS}
          onScroll={onScroll}
          style={styles.fill}
        />
      </View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
