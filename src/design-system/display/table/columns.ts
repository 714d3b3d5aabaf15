import { type ReactNode } from 'react';
import { ColumnType, type SortDirection } from './enumerations';

export interface TableColumn<Item extends object> {
  /** Identifies the column. By default, cells display the item's field with this name. */
  name: string;
  title: string | (() => string);
  /** Width in pixels, before the table's variant scales it. The columns share any remaining width. */
  width: number;
  type?: ColumnType;
  /** Pins the column during horizontal scrolling. `true` pins it to the left edge. Only supported in browsers. */
  sticky?: boolean | 'right';
  preventSort?: boolean;
  renderHeader?: (title: string) => ReactNode;
  // These are methods instead of function properties. Otherwise, TypeScript wouldn't let a table accept columns whose
  // cells need a more specific item type.
  renderCell?(item: Item, value: unknown): ReactNode;
  /** Returns a value that replaces the item's field. */
  cellValue?(item: Item): unknown;
  /** Excludes the column from the column selector, so that it can't be hidden. */
  alwaysVisible?: boolean;
  initialHidden?: boolean;
}

export interface TableActionColumn<Item extends object> {
  /** Width in pixels. Not scaled by the table's variant. */
  width: number;
  renderCell?(item: Item): ReactNode;
  /** Lets the user show and hide columns. */
  columnSelector?: { showAllText: string };
}

export interface TableSort {
  /** Name of the sorted column. */
  name: string;
  direction: SortDirection;
}

export const EXPAND_CELL_WIDTH = 40;

export const getColumnTitle = <Item extends object>({ title }: TableColumn<Item>) =>
  typeof title === 'function' ? title() : title;

export const getCellValue = <Item extends object>(column: TableColumn<Item>, item: Item): unknown =>
  column.cellValue ? column.cellValue(item) : (item as Record<string, unknown>)[column.name];

/** Right-aligns numbers and the titles of their columns. */
export const getAlignment = <Item extends object>({ type }: TableColumn<Item>) =>
  type === ColumnType.Number ? 'flex-end' : 'flex-start';

export interface ColumnLayout {
  widths: number[];
  /** Distance between each pinned column and the edge that it is pinned to, in pixels. */
  stickyPositions: number[];
  /**
   * Total width pinned to each edge, including the expand button on the left and the action column on the right.
   * `outerRight` is the width of the action column or, without actions, of the rightmost pinned column.
   */
  pinned: { left: number; right: number; outerRight: number };
  /** Width from the first right-pinned column to the end of the table, including unpinned columns in between. */
  rightPinnedSpan: number;
  actionWidth: number;
  totalWidth: number;
}

export function getColumnLayout<Item extends object>(
  columns: readonly TableColumn<Item>[],
  scale: number,
  actionWidth = 0,
  hasExpandableRows = false,
): ColumnLayout {
  const widths = columns.map(({ width }) => width * scale);
  const leftPinnedWidths = columns.map(({ sticky, width }) => (sticky === true ? width * scale : 0));
  const rightPinnedWidths = columns.map(({ sticky, width }) => (sticky === 'right' ? width * scale : 0));
  const firstRightPinned = rightPinnedWidths.findIndex((width) => width > 0);
  const expandWidth = hasExpandableRows ? EXPAND_CELL_WIDTH : 0;
  return {
    widths,
    stickyPositions: columns.map(({ sticky }, index) =>
      sticky === 'right'
        ? actionWidth + sumWidths(rightPinnedWidths.slice(index + 1))
        : expandWidth + sumWidths(leftPinnedWidths.slice(0, index)),
    ),
    pinned: {
      left: expandWidth + sumWidths(leftPinnedWidths),
      right: actionWidth + sumWidths(rightPinnedWidths),
      outerRight: actionWidth || (rightPinnedWidths.findLast((width) => width > 0) ?? 0),
    },
    rightPinnedSpan: actionWidth + (firstRightPinned < 0 ? 0 : sumWidths(widths.slice(firstRightPinned))),
    actionWidth,
    totalWidth: expandWidth + sumWidths(widths) + actionWidth,
  };
}

const sumWidths = (widths: readonly number[]) => widths.reduce((total, width) => total + width, 0);
