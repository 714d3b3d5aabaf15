import { FlashList, type FlashListRef } from '@shopify/flash-list';
import { memo, type ReactElement, type RefObject, useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Divider, type StaticMessageProps } from '~/design-system';
import { after } from '~/platform/clock';
import { EmptyState } from '../../markets/lists/EmptyState';
import { ListFailed } from '../../markets/lists/ListFailed';
import { RefreshControl } from '../../markets/lists/RefreshControl';
import { countNewOnTop } from './countNewOnTop';
import { type ListSource } from './ListSource';
import { NewRowsPill } from './NewRowsPill';
import { ReloadStrip } from './ReloadStrip';
import { UNFOLD_MS } from './Unfolding';
import { rowMark, useArrowKeys } from './useArrowKeys';

export type RowPlace = {
  index: number;
  /** One row of a list at the most is chosen: it shows its actions. */
  selected: boolean;
  /** Chooses the row, or lets go of it. */
  select: () => void;
};

export type ListShellProps<Row> = {
  source: ListSource<Row>;
  renderRow: (row: Row, place: RowPlace) => ReactElement;
  /** Hears what is on the screen. */
  onVisible?: (rows: Row[]) => void;
  /** What stands in place of rows when the server has none. */
  empty: StaticMessageProps;
  /** Stands above the rows and scrolls with them. */
  header?: ReactElement;
  /** The least height of a row, where all are alike. */
  rowHeight?: number;
  /** Draws lines between the rows. */
  divided?: boolean;
  /** Counts rows that have come in above what is on the screen. */
  announcesNew?: boolean;
};

/** One of the portfolio's lists: rows, further pages, pull to refresh, and what there is to say when something is missing. */
export function ListShell<Row extends { id: string }>({ source, ...list }: ListShellProps<Row>) {
  const { rows, error, loading, reload } = source;
  if (rows) return <Rows {...list} source={source} rows={rows} />;
  return error && !loading ? <ListFailed onRetry={() => void reload()} /> : null;
}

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
  const [selectedId, setSelectedId] = useState<string>();
  const selectedIndex = rows.findIndex(({ id }) => id === selectedId);
  useUnfoldedInView(list, selectedIndex);

  const reachEnd = useNextPage(rows, hasMore && !loading && !error, loadMore);
  const setVisibleIndices = useVisibleRows(rows, onVisible);
  const news = useNewRows(rows, announcesNew);
  return (
    <View {...useArrowKeys(rows)} style={styles.list}>
      <FlashList
        ref={list}
        data={rows}
        // Otherwise rows that move up keep their former place.
        extraData={rows}
        keyExtractor={idOf}
        renderItem={({ item, index }) => (
          <ListRow
            key={item.id}
            row={item}
            index={index}
            selected={item.id === selectedId}
            onSelect={(id) => setSelectedId((former) => (former === id ? undefined : id))}
            renderRow={renderRow}
            height={rowHeight}
          />
        )}
        ItemSeparatorComponent={divided ? Divider : undefined}
        ListHeaderComponent={header}
        ListEmptyComponent={hasMore && !error ? null : <EmptyState {...empty} />}
        contentContainerStyle={styles.content}
        onEndReached={reachEnd}
        onEndReachedThreshold={0.5}
        onViewableItemsChanged={setVisibleIndices}
        viewabilityConfig={viewabilityConfig}
        refreshControl={<RefreshControl onRefresh={reload} />}
        onScroll={({ nativeEvent }) => news.onScroll(nativeEvent.contentOffset.y)}
      />
      <NewRowsPill count={news.count} onPress={() => list.current?.scrollToTop({ animated: true })} />
      {!!error && !loading && <ReloadStrip onRetry={() => void reload()} />}
    </View>
  );
}

type ListRowProps<Row> = Omit<RowPlace, 'select'> & {
  row: Row;
  onSelect: (id: string) => void;
  renderRow: ListShellProps<Row>['renderRow'];
  height?: number;
};

/** Memoised by hand: the list asks for all its rows again when one of them is chosen. */
const ListRow = memo(function ListRow<Row extends { id: string }>({
  row,
  index,
  selected,
  onSelect,
  renderRow,
  height,
}: ListRowProps<Row>) {
  return (
    <View {...rowMark(row.id)} style={{ minHeight: height }}>
      {renderRow(row, { index, selected, select: () => onSelect(row.id) })}
    </View>
  );
}) as <Row extends { id: string }>(props: ListRowProps<Row>) => ReactElement;

const idOf = ({ id }: { id: string }) => id;

/** Loads the next page when the user is near the end, also when something else was being loaded as he arrived there. */
function useNextPage(rows: readonly { id: string }[], isReady: boolean, loadMore: () => void) {
  const last = rows.at(-1)?.id;
  const [reached, setReached] = useState<string>();
  const isDue = isReady && last !== undefined && reached === last;
  const load = useEffectEvent(loadMore);
  useEffect(() => {
    if (isDue) load();
  }, [isDue]);
  return () => setReached(last);
}

/** Tells which rows are on the screen: places stay on it while the rows on them change. */
function useVisibleRows<Row extends { id: string }>(rows: readonly Row[], onVisible?: (rows: Row[]) => void) {
  const [indices, setIndices] = useState<readonly number[]>([]);
  const visible = indices.flatMap((index) => rows[index] ?? []);
  const ids = visible.map(idOf).join();
  const tell = useEffectEvent(() => onVisible?.(visible));
  useEffect(() => tell(), [ids]);
  return ({ viewableItems }: { viewableItems: { index: number | null }[] }) =>
    setIndices(viewableItems.flatMap(({ index }) => index ?? []));
}

/** Scrolls until the actions of the chosen row can be seen. */
function useUnfoldedInView<Row>(list: RefObject<FlashListRef<Row> | null>, index: number) {
  useEffect(() => {
    if (index === -1) return undefined;
    return after(UNFOLD_MS, () => {
      const { current } = list;
      const row = current?.getLayout(index);
      if (!current || !row) return;
      const top = current.getAbsoluteLastScrollOffset();
      const end = current.getFirstItemOffset() + row.y + row.height;
      const hidden = end - top - current.getWindowSize().height;
      if (hidden > 0) current.scrollToOffset({ offset: top + hidden, animated: true });
    });
  }, [list, index]);
}

/** How many rows have come in at the top since the user scrolled away from it. */
function useNewRows(rows: readonly { id: string }[], isWanted: boolean) {
  const [isAtTop, setIsAtTop] = useState(true);
  const [{ known, count }, setNews] = useState({ known: rows, count: 0 });
  if (known[0]?.id !== rows[0]?.id) {
    setNews({ known: rows, count: isAtTop ? 0 : count + countNewOnTop(known, rows) });
  }
  return {
    count: isWanted ? count : 0,
    onScroll(offset: number) {
      setIsAtTop(offset <= 0);
      if (offset <= 0 && count > 0) setNews({ known: rows, count: 0 });
    },
  };
}

const viewabilityConfig = { minimumViewTime: 200, viewAreaCoveragePercentThreshold: 2, waitForInteraction: false };

const styles = StyleSheet.create({ list: { flex: 1 }, content: { flexGrow: 1 } });
