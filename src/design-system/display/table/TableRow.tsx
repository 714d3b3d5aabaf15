import { memo, type ReactNode } from 'react';
import { Platform, Pressable, StyleSheet, View } from 'react-native';
import { Button } from '../../controls/button/Button';
import { keyPress } from '../../controls/keyPress';
import { ButtonSize, ButtonType } from '../../controls/button/enumerations';
import { IconName } from '../../foundations/icons/IconName';
import { Text } from '../../foundations/text/Text';
import { Color } from '../../foundations/theme/Color';
import { useThemeBase } from '../../foundations/theme/useTheme';
import {
  columnValue,
  EXPAND_CELL_WIDTH,
  getAlignment,
  type ColumnPlaces,
  type TableActionColumn,
  type TableColumn,
} from './columns';
import { textOf } from './sortRows';
import { type TableSizes } from './tableSizes';
import { frames, pinColumn, pinLeft, pinRight, twoLines } from './tableStyles';
import { type RowKey } from './useExpanding';

export interface TableRowProps<Item extends object> {
  item: Item;
  /** Its place in the shown order. */
  index: number;
  height: number;
  visibleColumns: readonly TableColumn<Item>[];
  places: ColumnPlaces;
  sizes: TableSizes;
  isShaded: boolean;
  actionColumn?: TableActionColumn<Item>;
  onPress?: (item: Item) => void;
  rowKey: RowKey;
  /** There when rows can be expanded. */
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
  places,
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
  const { colors } = useThemeBase();
  const fill = { backgroundColor: isShaded ? colors.backgroundSecondary : colors.backgroundPrimary };
  const frame = { minWidth: places.totalWidth, borderBottomColor: colors.borderPrimary };
  const cells = (
    <>
      {expandRow && (
        <View
          role="cell"
          style={[
            styles.expand,
            fill,
            { borderLeftColor: isExpanded ? colors.interactivePrimary : colors.backgroundPrimary },
            pinLeft(places),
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
      {visibleColumns.map((column, place) => {
        const value = columnValue(column, item);
        return (
          <View
            key={column.name}
            role="cell"
            style={[
              styles.cell,
              fill,
              {
                flexBasis: places.widths[place],
                paddingHorizontal: sizes.cellPadding,
                justifyContent: getAlignment(column),
              },
              pinColumn(column, places, place),
            ]}
          >
            {column.renderCell ? (
              <View style={styles.holder}>{column.renderCell(item, value)}</View>
            ) : (
              <Text {...twoLines} size={sizes.cellTextSize} style={styles.text}>
                {textOf(value)}
              </Text>
            )}
          </View>
        );
      })}
      {actionColumn && (
        <View role="cell" style={[frames.action, fill, { flexBasis: places.actionWidth }, pinRight(places)]}>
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
  const look = [styles.row, fill, frame, { height }];
  return (
    <>
      {onPress ? (
        <Pressable
          {...row}
          {...keyPress(' ', () => onPress(item))}
          onPress={() => onPress(item)}
          style={({ pressed }) => [look, pressed && Platform.OS !== 'web' && styles.pressed]}
        >
          {cells}
        </Pressable>
      ) : (
        <View {...row} style={look}>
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
              pinLeft(places),
            ]}
          >
            {renderExpandedRow(item)}
          </View>
        </View>
      )}
    </>
  );
}

/** Only a row whose properties changed is drawn again: a table draws its rows by a function, which nothing memoises. */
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
