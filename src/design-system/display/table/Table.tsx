import { type ReactNode, type Ref } from 'react';
import { type NativeScrollEvent, type NativeSyntheticEvent } from 'react-native';
import { getColumnLayout, type TableActionColumn, type TableColumn, type TableSort } from './columns';
import { TableVariant } from './enumerations';
import { getRowOffsets } from './rowOffsets';
import { TableHeader } from './TableHeader';
import { TableList } from './TableList';
import { type TableHandle } from './TableListProps';
import { TableRow } from './TableRow';
import { tableSizes } from './tableSizes';
import { type RowKey, useExpanding } from './useExpanding';
import { useSorting } from './useSorting';
import { useVisibleColumns } from './useVisibleColumns';

/** Fields that the table itself reads, in addition to the displayed ones. */
interface TableRowFields {
  /** Identifies an expanded row. Defaults to the row's index. */
  key?: RowKey;
  height?: number;
  expandedContentHeight?: number;
}

export interface TableProps<Item extends object> {
  /** Replacing the list resets the user's column selection. */
  columns: readonly TableColumn<Item>[];
  data: readonly Item[];
  variant?: TableVariant;
  rowHeight?: number;
  actionColumn?: TableActionColumn<Item>;
  /** Number of rows to render before the table has been measured. */
  initialNumberOfRows?: number;
  hasAlternateColorRows?: boolean;
  initialSort?: TableSort;
  /** If set, the parent component has to sort the data. */
  onSortChange?: (sort: TableSort) => void;
  hasExpandableRows?: boolean;
  renderExpandedRow?: (item: Item) => ReactNode;
  expandedContentWidth?: number;
  expandedContentHeight?: number;
  onRowPress?: (item: Item) => void;
  /** Called at most twice a second. */
  onScroll?: (event: NativeSyntheticEvent<NativeScrollEvent>) => void;
  'aria-label'?: string;
  testID?: string;
  /** React key for the table's list. A new key scrolls the list back to the top. */
  listKey?: string;
  ref?: Ref<TableHandle>;
}

const DEFAULT_EXPANDED_HEIGHT = 50;

/** Table with a fixed header. Fills its parent and renders only the visible rows plus a buffer. */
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
  listKey,
  ...list
}: TableProps<Item>) {
  const sizes = tableSizes[variant] ?? tableSizes.primary;
  const { visibleColumns, setVisibleColumns } = useVisibleColumns(columns);
  const columnLayout = getColumnLayout(
    visibleColumns,
    sizes.columnWidthModifier,
    actionColumn?.width,
    hasExpandableRows,
  );
  const { sort, setSort, sortedData } = useSorting(columns, data, initialSort, !!onSortChange);
  const { expandRow, checkIfRowExpanded } = useExpanding();

  const getRowKey = (item: TableRowFields, index: number) => item.key ?? index;
  const getRowHeight = (item: TableRowFields) => item.height ?? (rowHeight || sizes.rowHeight);
  const getExpandedHeight = (item: TableRowFields) =>
    expandedContentHeight ?? item.expandedContentHeight ?? DEFAULT_EXPANDED_HEIGHT;
  const isExpanded = (item: TableRowFields, index: number) =>
    hasExpandableRows && checkIfRowExpanded(getRowKey(item, index));
  const rowOffsets = getRowOffsets(
    sortedData,
    (item, index) => getRowHeight(item) + (renderExpandedRow && isExpanded(item, index) ? getExpandedHeight(item) : 0),
  );

  return (
    <TableList
      key={listKey}
      {...list}
      testID={testID}
      rows={sortedData}
      rowOffsets={rowOffsets}
      columnLayout={columnLayout}
      initialNumberOfRows={initialNumberOfRows}
      headerHeight={sizes.headerHeight}
      header={
        <TableHeader
          columns={columns}
          visibleColumns={visibleColumns}
          setVisibleColumns={setVisibleColumns}
          columnLayout={columnLayout}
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
          height={getRowHeight(item)}
          visibleColumns={visibleColumns}
          columnLayout={columnLayout}
          sizes={sizes}
          isShaded={hasAlternateColorRows && index % 2 === 1}
          actionColumn={actionColumn}
          onPress={onRowPress}
          rowKey={getRowKey(item, index)}
          expandRow={hasExpandableRows ? expandRow : undefined}
          isExpanded={isExpanded(item, index)}
          renderExpandedRow={renderExpandedRow}
          expandedHeight={getExpandedHeight(item)}
          expandedContentWidth={expandedContentWidth}
          testID={testID}
        />
      )}
    />
  );
}
