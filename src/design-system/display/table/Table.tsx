import { useState, type ReactNode, type Ref } from 'react';
import { type NativeScrollEvent, type NativeSyntheticEvent } from 'react-native';
import { useLocale } from '../../foundations/locale/useLocale';
import { initiallyVisible, placeColumns, type TableActionColumn, type TableColumn, type TableSort } from './columns';
import { TableVariant } from './enumerations';
import { rowStarts } from './rowPlaces';
import { sortRows } from './sortRows';
import { TableHeader } from './TableHeader';
import { TableList } from './TableList';
import { type TableHandle } from './TableListProps';
import { TableRow } from './TableRow';
import { tableSizes } from './tableSizes';

/** What the table itself reads of an item, beside the fields that its columns name. */
interface RowFields {
  /** Identifies the row while it is expanded; by default its place does. */
  key?: string | number;
  height?: number;
  expandedContentHeight?: number;
}

export interface TableProps<Item extends object> {
  /** Another list shows its own columns again, whatever the user chose. */
  columns: readonly TableColumn<Item>[];
  data: readonly Item[];
  variant?: TableVariant;
  rowHeight?: number;
  actionColumn?: TableActionColumn<Item>;
  /** How many rows are drawn before the table knows its height. */
  initialNumberOfRows?: number;
  hasAlternateColorRows?: boolean;
  initialSort?: TableSort;
  /** Whoever takes this sorts the data too. */
  onSortChange?: (sort: TableSort) => void;
  hasExpandableRows?: boolean;
  renderExpandedRow?: (item: Item) => ReactNode;
  expandedContentWidth?: number;
  expandedContentHeight?: number;
  onRowPress?: (item: Item) => void;
  /** Told at most twice a second. */
  onScroll?: (event: NativeSyntheticEvent<NativeScrollEvent>) => void;
  'aria-label'?: string;
  testID?: string;
  ref?: Ref<TableHandle>;
}

const EXPANDED_HEIGHT = 50;

/** Rows under a pinned header. It fills its parent and draws only the rows near the visible ones. */
export function Table<Item extends object>({
  columns,
  data,
  variant = TableVariant.Primary,
  rowHeight,
  actionColumn,
  initialNumberOfRows = 8,
  hasAlternateColorRows = false,
  initialSort,
  onSortChange,
  hasExpandableRows = false,
  renderExpandedRow,
  expandedContentWidth,
  expandedContentHeight,
  onRowPress,
  testID,
  ...list
}: TableProps<Item>) {
  const { locale } = useLocale();
  const sizes = tableSizes[variant] ?? tableSizes.primary;

  const [knownColumns, setKnownColumns] = useState(columns);
  const [visibleColumns, setVisibleColumns] = useState(() => initiallyVisible(columns));
  if (columns !== knownColumns) {
    setKnownColumns(columns);
    setVisibleColumns(initiallyVisible(columns));
  }
  const places = placeColumns(visibleColumns, sizes.columnWidthModifier, actionColumn?.width, hasExpandableRows);

  const [sort, setSort] = useState(initialSort);
  const sorted = onSortChange ? undefined : columns.find(({ name }) => name === sort?.name);
  const rows = sorted && sort ? sortRows(data, sorted, sort.direction, locale) : data;

  const [expanded, setExpanded] = useState<ReadonlySet<string | number>>(new Set());
  const keyOf = (item: RowFields, index: number) => item.key ?? index;
  const toggle = (item: Item, index: number) =>
    setExpanded((before) => {
      const next = new Set(before);
      const key = keyOf(item, index);
      if (!next.delete(key)) next.add(key);
      return next;
    });

  const heightOf = (item: RowFields) => item.height ?? (rowHeight || sizes.rowHeight);
  const expandedHeightOf = (item: RowFields) => expandedContentHeight ?? item.expandedContentHeight ?? EXPANDED_HEIGHT;
  const isExpanded = (item: RowFields, index: number) => hasExpandableRows && expanded.has(keyOf(item, index));
  const starts = rowStarts(rows.length, (index) => {
    const item = rows[index] as RowFields;
    return heightOf(item) + (renderExpandedRow && isExpanded(item, index) ? expandedHeightOf(item) : 0);
  });

  return (
    <TableList
      {...list}
      testID={testID}
      rows={rows}
      starts={starts}
      totalWidth={places.totalWidth}
      initialNumberOfRows={initialNumberOfRows}
      headerHeight={sizes.headerHeight}
      header={
        <TableHeader
          columns={columns}
          visibleColumns={visibleColumns}
          setVisibleColumns={setVisibleColumns}
          places={places}
          sizes={sizes}
          actionColumn={actionColumn}
          sort={sort}
          onSort={(next) => {
            setSort(next);
            onSortChange?.(next);
          }}
          hasExpandableRows={hasExpandableRows}
          testID={testID}
        />
      }
      renderRow={(item, index) => (
        <TableRow
          key={index}
          item={item}
          index={index}
          height={heightOf(item)}
          visibleColumns={visibleColumns}
          places={places}
          sizes={sizes}
          isShaded={hasAlternateColorRows && index % 2 === 1}
          actionColumn={actionColumn}
          onPress={onRowPress}
          onExpand={hasExpandableRows ? toggle : undefined}
          isExpanded={isExpanded(item, index)}
          renderExpandedRow={renderExpandedRow}
          expandedHeight={expandedHeightOf(item)}
          expandedContentWidth={expandedContentWidth}
          testID={testID}
        />
      )}
    />
  );
}
