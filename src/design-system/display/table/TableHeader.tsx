import { Pressable, StyleSheet, View, type ViewProps } from 'react-native';
import { Icon } from '../../foundations/icons/Icon';
import { IconName } from '../../foundations/icons/IconName';
import { TextVariant, TextWeight } from '../../foundations/text/enumerations';
import { Text } from '../../foundations/text/Text';
import { useTheme } from '../../foundations/theme/useTheme';
import {
  getColumnTitle,
  EXPAND_CELL_WIDTH,
  getAlignment,
  type ColumnLayout,
  type TableActionColumn,
  type TableColumn,
  type TableSort,
} from './columns';
import { ColumnSelector } from './ColumnSelector';
import { SortDirection } from './enumerations';
import { type TableSizes } from './tableSizes';
import {
  cellFrameStyles,
  getColumnPinnedStyle,
  getLeftPinnedStyle,
  getRightPinnedStyle,
  twoLineTextProps,
} from './tableStyles';

const SORT_ARROW_WIDTH = 20;

export interface TableHeaderProps<Item extends object> {
  columns: readonly TableColumn<Item>[];
  visibleColumns: readonly TableColumn<Item>[];
  setVisibleColumns: (columns: TableColumn<Item>[]) => void;
  columnLayout: ColumnLayout;
  sizes: TableSizes;
  actionColumn?: TableActionColumn<Item>;
  sort?: TableSort;
  onSort: (sort: TableSort) => void;
  hasExpandableRows: boolean;
  testID?: string;
}

export function TableHeader<Item extends object>({
  columns,
  visibleColumns,
  setVisibleColumns,
  columnLayout,
  sizes,
  actionColumn,
  sort,
  onSort,
  hasExpandableRows,
  testID,
}: TableHeaderProps<Item>) {
  const { colors } = useTheme();
  const fill = { backgroundColor: colors.backgroundPrimary };
  return (
    <View
      role="row"
      testID={testID && `${testID}_header`}
      style={[
        styles.row,
        fill,
        { minWidth: columnLayout.totalWidth, height: sizes.headerHeight, borderBottomColor: colors.borderPrimary },
      ]}
    >
      {hasExpandableRows && <View role="cell" style={[styles.expand, fill, getLeftPinnedStyle(columnLayout)]} />}
      {visibleColumns.map((column, index) => (
        <View
          key={column.name}
          {...getColumnHeaderAriaProps(column, sort)}
          style={[
            styles.cell,
            fill,
            { flexBasis: columnLayout.widths[index] },
            getColumnPinnedStyle(column, columnLayout, index),
          ]}
        >
          <HeaderCell column={column} sizes={sizes} sort={sort} onSort={onSort} />
        </View>
      ))}
      {actionColumn && (
        <View
          role="cell"
          style={[
            cellFrameStyles.action,
            fill,
            { flexBasis: columnLayout.actionWidth },
            getRightPinnedStyle(columnLayout),
          ]}
        >
          {actionColumn.columnSelector && (
            <ColumnSelector
              columns={columns}
              visibleColumns={visibleColumns}
              setVisibleColumns={setVisibleColumns}
              showAllText={actionColumn.columnSelector.showAllText}
            />
          )}
        </View>
      )}
    </View>
  );
}

interface HeaderCellProps<Item extends object> {
  column: TableColumn<Item>;
  sizes: TableSizes;
  sort?: TableSort;
  onSort: (sort: TableSort) => void;
}

function HeaderCell<Item extends object>({ column, sizes, sort, onSort }: HeaderCellProps<Item>) {
  const { colors } = useTheme();
  const direction = sort?.name === column.name ? sort.direction : undefined;
  const title = getColumnTitle(column);
  const content = (
    <View style={[styles.title, direction && { paddingRight: SORT_ARROW_WIDTH }]}>
      {column.renderHeader ? (
        column.renderHeader(title)
      ) : (
        <Text
          {...twoLineTextProps}
          size={sizes.headerTextSize}
          variant={TextVariant.Secondary}
          weight={TextWeight.Medium}
        >
          {title}
        </Text>
      )}
      {direction && (
        <View style={styles.arrow}>
          <Icon
            name={direction === SortDirection.Ascending ? IconName.UpArrow : IconName.DownArrow}
            size={18}
            color={colors.fontSecondary}
          />
        </View>
      )}
    </View>
  );
  const layout = [styles.head, { justifyContent: getAlignment(column) } as const];
  if (column.preventSort) return <View style={layout}>{content}</View>;

  const next = direction === SortDirection.Ascending ? SortDirection.Descending : SortDirection.Ascending;
  return (
    <Pressable
      role="button"
      onPress={() => onSort({ name: column.name, direction: next })}
      style={({ pressed }) => [layout, pressed && styles.pressed]}
    >
      {content}
    </Pressable>
  );
}

const getColumnHeaderAriaProps = <Item extends object>(
  { name, preventSort }: TableColumn<Item>,
  sort?: TableSort,
): ViewProps => {
  const state = sort?.name === name ? sort.direction : 'none';
  return { role: 'columnheader', ...(!preventSort && { 'aria-sort': state }) } as ViewProps;
};

const styles = StyleSheet.create({
  // Keeps the open column selector above the rows.
  row: { flexDirection: 'row', alignItems: 'center', borderBottomWidth: 2, zIndex: 1 },
  expand: { width: EXPAND_CELL_WIDTH, height: '100%' },
  cell: { flexDirection: 'row', flexGrow: 1, flexShrink: 0, height: '100%' },
  head: { flex: 1, flexDirection: 'row', alignItems: 'center', paddingHorizontal: 10 },
  pressed: { opacity: 0.5 },
  title: { maxWidth: '100%' },
  arrow: { position: 'absolute', right: 0, top: '50%', marginTop: -8 },
});
