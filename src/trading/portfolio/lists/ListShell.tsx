import { FlashList, type FlashListRef } from '@shopify/flash-list';
import { type ReactElement, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  arrowKeyListProps,
  ContentColumn,
  GridBasis,
  type StaticMessageProps,
  tabOrderListProps,
  useTheme,
} from '~/design-system';
import { EmptyState } from '../../markets/lists/EmptyState';
import { useLoadMoreOnEndReached } from '../../markets/lists/useLoadMoreOnEndReached';
import { useFastInitialRenderProps } from '../../markets/lists/useFastInitialRenderProps';
import { ListLoadError } from '../../markets/lists/ListLoadError';
import { RefreshControl } from '../../markets/lists/RefreshControl';
import { viewabilityConfig } from '../../markets/lists/useViewableRows';
import { ListRow, type RenderRow } from './ListRow';
import { type ListSource } from './ListSource';
import { NewRowsPill } from './NewRowsPill';
import { ReloadErrorBanner } from './ReloadErrorBanner';
import { useNewRowCount } from './useNewRowCount';
import { useFocusNextRow } from './useFocusNextRow';
import { useShieldAfterRowExpands } from './useShieldAfterRowExpands';
import { useScrollToExpandedRow } from './useScrollToExpandedRow';
import { useReportVisibleRows } from './useReportVisibleRows';

export type ListShellProps<Row> = {
  source: ListSource<Row>;
  renderRow: RenderRow<Row>;
  /** Called with the visible rows when they change. */
  onVisibleRowsChange?: (rows: Row[]) => void;
  /** Shown if the list has no rows. */
  empty: StaticMessageProps;
  /** Shown above the rows. Scrolls with them. */
  header?: ReactElement;
  /** Minimum height of a row, for lists in which all rows have the same layout. */
  rowHeight?: number;
  /** Whether all rows share a card with dividers. Otherwise, each row renders its own card. */
  divided?: boolean;
  /** Whether to show how many new rows have been added above the visible area. */
  shouldAnnounceNewRows?: boolean;
};

/** Portfolio list with paging, pull to refresh, and messages for an empty list and for errors. */
export function ListShell<Row extends { id: string }>({ source, ...list }: ListShellProps<Row>) {
  const { background } = useTheme().colors;
  const { rows, error, loading, reload } = source;
  // If an empty list couldn't be reloaded, it may contain rows by now, so don't show it as empty.
  const canShowRows = rows && (rows.length > 0 || !error);
  return (
    <View {...tabOrderListProps} style={[styles.fill, { backgroundColor: background }]}>
      {canShowRows && <ListRows {...list} source={source} rows={rows} />}
      {!canShowRows && !!error && !loading && (
        <ContentColumn>
          <ListLoadError onRetry={() => void reload()} />
        </ContentColumn>
      )}
    </View>
  );
}

/**
 * When rows are added at the top, the list keeps its first visible item in place. Because this spacer is the first
 * item, users who are at the top see the new rows.
 */
const topSpaceItem = { id: 'top' };

function ListRows<Row extends { id: string }>({
  source,
  rows,
  renderRow,
  onVisibleRowsChange,
  empty,
  header,
  rowHeight,
  divided = false,
  shouldAnnounceNewRows = false,
}: ListShellProps<Row> & { rows: Row[] }) {
  const list = useRef<FlashListRef<Row>>(null);
  const { hasMore, error, loading, loadMore, reload } = source;
  const items = rows.length > 0 ? [topSpaceItem as Row, ...rows] : rows;
  const [selectedId, setSelectedId] = useState<string>();
  const toggle = (id: string) => setSelectedId((previous) => (previous === id ? undefined : id));
  useScrollToExpandedRow(list, items, selectedId);
  useShieldAfterRowExpands(rows, selectedId);

  const handleEndReached = useLoadMoreOnEndReached(rows.at(-1)?.id, !hasMore || loading || Boolean(error), loadMore);
  const setVisibleIndices = useReportVisibleRows(rows, onVisibleRowsChange);
  const newRows = useNewRowCount(rows);
  const initialRenderProps = useFastInitialRenderProps();
  return (
    <View {...arrowKeyListProps} ref={useFocusNextRow(rows)} style={styles.fill}>
      <FlashList
        ref={list}
        data={items}
        // Without `extraData`, rows that move up wouldn't be re-rendered with their new index.
        extraData={items}
        keyExtractor={({ id }) => id}
        {...initialRenderProps}
        getItemType={(item) => (item === topSpaceItem ? 'space' : 'row')}
        renderItem={({ item, index }) =>
          item === topSpaceItem ? (
            <ListSpacer />
          ) : (
            <ListRow
              key={item.id}
              row={item}
              index={index - 1}
              isLast={index === rows.length}
              selected={item.id === selectedId}
              onSelect={toggle}
              renderRow={renderRow}
              height={rowHeight}
              divided={divided}
            />
          )
        }
        ListHeaderComponent={header && <ContentColumn>{header}</ContentColumn>}
        ListFooterComponent={ListSpacer}
        ListEmptyComponent={<ContentColumn>{!hasMore && <EmptyState {...empty} />}</ContentColumn>}
        contentContainerStyle={styles.content}
        onEndReached={handleEndReached}
        onEndReachedThreshold={0.5}
        onViewableItemsChanged={({ viewableItems }) =>
          setVisibleIndices(viewableItems.flatMap(({ index }) => (index ? index - 1 : [])))
        }
        viewabilityConfig={viewabilityConfig}
        refreshControl={<RefreshControl onRefresh={reload} />}
        onScroll={({ nativeEvent }) => newRows.onScroll(nativeEvent.contentOffset.y)}
        tabIndex={0}
      />
      {shouldAnnounceNewRows && (
        <NewRowsPill count={newRows.count} onPress={() => list.current?.scrollToTop({ animated: true })} />
      )}
      {!!error && !loading && <ReloadErrorBanner onRetry={() => void reload()} />}
    </View>
  );
}

const ListSpacer = () => <View style={styles.space} />;

const styles = StyleSheet.create({ fill: { flex: 1 }, content: { flexGrow: 1 }, space: { height: GridBasis } });
