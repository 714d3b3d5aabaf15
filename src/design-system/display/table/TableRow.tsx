import { memo, type ReactNode } from 'react';
import { Platform, Pressable, StyleSheet, View } from 'react-native';
import { Button } from '../../controls/button/Button';
import { getKeyPressProps } from '../../controls/getKeyPressProps';
import { ButtonSize, ButtonType } from '../../controls/button/enumerations';
import { IconName } from '../../foundations/icons/IconName';
import { Text } from '../../foundations/text/Text';
import { Color } from '../../foundations/theme/Color';
import { useThemeWithoutLayout } from '../../foundations/theme/useTheme';
import {
  getCellValue,
  EXPAND_CELL_WIDTH,
  getAlignment,
  type ColumnLayout,
  type TableActionColumn,
  type TableColumn,
} from './columns';
import { getCellText } from './sortRows';
import { type TableSizes } from './tableSizes';
import {
  cellFrameStyles,
  getColumnPinnedStyle,
  getLeftPinnedStyle,
  getRightPinnedStyle,
  twoLineTextProps,
} from './tableStyles';
import { type RowKey } from './useExpanding';

export interface TableRowProps<Item extends object> {
  item: Item;
  /** Index in the displayed order. */
  index: number;
  height: number;
  visibleColumns: readonly TableColumn<Item>[];
  columnLayout: ColumnLayout;
  sizes: TableSizes;
  isShaded: boolean;
  actionColumn?: TableActionColumn<Item>;
  onPress?: (item: Item) => void;
  rowKey: RowKey;
  /** Undefined if rows can't be expanded. */
  expandRow?: (key: RowKey) => void;
  isExpanded: boolean;
  renderExpandedRow?: (item: Item) => ReactNode;
  expandedHeight: number;
  expandedContentWidth?: number;
  testID?: string;
}

function Row<Item extends object>({
  item,
  index,
  height,
  visibleColumns,
  columnLayout,
  sizes,
  isShaded,
  actionColumn,
  onPress,
  rowKey,
  expandRow,
  isExpanded,
  renderExpandedRow,
  expandedHeight,
  expandedContentWidth,
  testID,
}: TableRowProps<Item>) {
  const { colors } = useThemeWithoutLayout();
  const fill = { backgroundColor: isShaded ? colors.backgroundSecondary : colors.backgroundPrimary };
  const frame = { minWidth: columnLayout.totalWidth, borderBottomColor: colors.borderPrimary };
  const cells = (
    <>
      {expandRow && (
        <View
          role="cell"
          style={[
            styles.expand,
            fill,
            { borderLeftColor: isExpanded ? colors.interactivePrimary : colors.backgroundPrimary },
            getLeftPinnedStyle(columnLayout),
          ]}
        >
          <Button
            type={ButtonType.Transparent}
            size={ButtonSize.Small}
            icon={isExpanded ? IconName.ChevronUp : IconName.ChevronDown}
            iconColor={isExpanded ? colors.interactivePrimary : Color.greyBlue600}
            aria-expanded={isExpanded}
            onPress={() => expandRow(rowKey)}
          />
        </View>
      )}
      {visibleColumns.map((column, columnIndex) => {
        const value = getCellValue(column, item);
        return (
          <View
            key={column.name}
            role="cell"
            style={[
              styles.cell,
              fill,
              {
                flexBasis: columnLayout.widths[columnIndex],
                paddingHorizontal: sizes.cellPadding,
                justifyContent: getAlignment(column),
              },
              getColumnPinnedStyle(column, columnLayout, columnIndex),
            ]}
          >
            {column.renderCell ? (
              <View style={styles.holder}>{column.renderCell(item, value)}</View>
            ) : (
              <Text {...twoLineTextProps} size={sizes.cellTextSize} style={styles.text}>
                {getCellText(value)}
              </Text>
            )}
          </View>
        );
      })}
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
          {actionColumn.renderCell?.(item)}
        </View>
      )}
    </>
  );
  const row = {
    role: 'row',
    'aria-rowindex': index + 2,
    testID: testID && `${testID}_row`,
  } as const;
  const rowStyle = [styles.row, fill, frame, { height }];
  return (
    <>
      {onPress ? (
        <Pressable
          {...row}
          {...getKeyPressProps(' ', () => onPress(item))}
          onPress={() => onPress(item)}
          style={({ pressed }) => [rowStyle, pressed && Platform.OS !== 'web' && styles.pressed]}
        >
          {cells}
        </Pressable>
      ) : (
        <View {...row} style={rowStyle}>
          {cells}
        </View>
      )}
      {isExpanded && renderExpandedRow && (
        <View
          role="row"
          testID={testID && `${testID}_expanded-row`}
          style={[styles.row, frame, { height: expandedHeight, backgroundColor: colors.backgroundPrimary }]}
        >
          <View
            role="cell"
            style={[
              styles.expanded,
              {
                flexBasis: expandedContentWidth || '100%',
                borderLeftColor: colors.interactivePrimary,
                backgroundColor: colors.backgroundPrimary,
              },
              getLeftPinnedStyle(columnLayout),
            ]}
          >
            {renderExpandedRow(item)}
          </View>
        </View>
      )}
    </>
  );
}

/** Memoised manually, because the table renders its rows in a callback, which the React Compiler doesn't memoise. */
export const TableRow = memo(Row) as typeof Row;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', borderBottomWidth: 1, borderRadius: 3 },
  expand: { width: EXPAND_CELL_WIDTH, height: '100%', justifyContent: 'center', borderLeftWidth: 2 },
  cell: { flexDirection: 'row', alignItems: 'center', flexGrow: 1, flexShrink: 0, height: '100%' },
  holder: { flexDirection: 'row', flexWrap: 'wrap', maxWidth: '100%' },
  text: { flexShrink: 1 },
  pressed: { opacity: 0.5 },
  expanded: { flexGrow: 0, flexShrink: 0, height: '100%', justifyContent: 'center', borderLeftWidth: 2 },
});
