import { FlashList, type FlashListRef } from '@shopify/flash-list';
import { type ReactElement, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Column, GridBasis, rowKeys, type StaticMessageProps, tabOrder, useTheme } from '~/design-system';
import { EmptyState } from '../../markets/lists/EmptyState';
import { useEndReached } from '../../markets/lists/useEndReached';
import { useQuickStart } from '../../markets/lists/useQuickStart';
import { ListFailed } from '../../markets/lists/ListFailed';
import { RefreshControl } from '../../markets/lists/RefreshControl';
import { viewabilityConfig } from '../../markets/lists/useViewable';
import { ListRow, type RenderRow } from './ListRow';
import { type ListSource } from './ListSource';
import { NewRowsPill } from './NewRowsPill';
import { ReloadStrip } from './ReloadStrip';
import { useNewRows } from './useNewRows';
import { useNextRow } from './useNextRow';
import { useShieldAfterUnfolded } from './useShieldAfterUnfolded';
import { useUnfoldedInView } from './useUnfoldedInView';
import { useVisibleRows } from './useVisibleRows';

export type ListShellProps<Row> = {
  source: ListSource<Row>;
  renderRow: RenderRow<Row>;
  /** Hears what is on the screen. */
  onVisible?: (rows: Row[]) => void;
  /** What stands in place of rows when the server has none. */
  empty: StaticMessageProps;
  /** Stands above the rows and scrolls with them. */
  header?: ReactElement;
  /** The least height of a row, where all are alike. */
  rowHeight?: number;
  /** The rows share one sheet, with lines between them. Otherwise each brings a card of its own. */
  divided?: boolean;
  /** Counts rows that have come in above what is on the screen. */
  announcesNew?: boolean;
};

/** One of the portfolio's lists: rows, further pages, pull to refresh, and what there is to say when something is missing. */
export function ListShell<Row extends { id: string }>({ source, ...list }: ListShellProps<Row>) {
  const { background } = useTheme().colors;
  const { rows, error, loading, reload } = source;
  // A list that was empty before a reading failed may not be so any more.
  const isKnown = rows && (rows.length > 0 || !error);
  return (
    <View {...tabOrder} style={[styles.fill, { backgroundColor: background }]}>
      {isKnown && <Rows {...list} source={source} rows={rows} />}
      {!isKnown && !!error && !loading && (
        <Column>
          <ListFailed onRetry={() => void reload()} />
        </Column>
      )}
    </View>
  );
}

/**
 * The list holds its first visible item in place when rows come in above it. At the top that is this space, not a row:
 * so whoever is there sees what is new.
 */
const top = { id: 'top' };

function Rows<Row extends { id: string }>({
  source,
  rows,
  renderRow,
  onVisible,
  empty,
  header,
  rowHeight,
  divided = false,
  announcesNew = false,
}: ListShellProps<Row> & { rows: Row[] }) {
  const list = useRef<FlashListRef<Row>>(null);
  const { hasMore, error, loading, loadMore, reload } = source;
  const items = rows.length > 0 ? [top as Row, ...rows] : rows;
  const [selectedId, setSelectedId] = useState<string>();
  const toggle = (id: string) => setSelectedId((former) => (former === id ? undefined : id));
  useUnfoldedInView(list, items, selectedId);
  useShieldAfterUnfolded(rows, selectedId);

  const reachEnd = useEndReached(rows.at(-1)?.id, !hasMore || loading || Boolean(error), loadMore);
  const setVisibleIndices = useVisibleRows(rows, onVisible);
  const news = useNewRows(rows);
  const quickStart = useQuickStart();
  return (
    <View {...rowKeys} ref={useNextRow(rows)} style={styles.fill}>
      <FlashList
        ref={list}
        data={items}
        // Otherwise rows that move up keep their former place.
        extraData={items}
        keyExtractor={({ id }) => id}
        {...quickStart}
        getItemType={(item) => (item === top ? 'space' : 'row')}
        renderItem={({ item, index }) =>
          item === top ? (
            <Space />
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
        ListHeaderComponent={header && <Column>{header}</Column>}
        ListFooterComponent={Space}
        ListEmptyComponent={<Column>{!hasMore && <EmptyState {...empty} />}</Column>}
        contentContainerStyle={styles.content}
        onEndReached={reachEnd}
        onEndReachedThreshold={0.5}
        onViewableItemsChanged={({ viewableItems }) =>
          setVisibleIndices(viewableItems.flatMap(({ index }) => (index ? index - 1 : [])))
        }
        viewabilityConfig={viewabilityConfig}
        refreshControl={<RefreshControl onRefresh={reload} />}
        onScroll={({ nativeEvent }) => news.onScroll(nativeEvent.contentOffset.y)}
        tabIndex={0}
      />
      {announcesNew && <NewRowsPill count={news.count} onPress={() => list.current?.scrollToTop({ animated: true })} />}
      {!!error && !loading && <ReloadStrip onRetry={() => void reload()} />}
    </View>
  );
}

const Space = () => <View style={styles.space} />;

const styles = StyleSheet.create({ fill: { flex: 1 }, content: { flexGrow: 1 }, space: { height: GridBasis } });
