import { type ReactNode } from 'react';
import { ColumnType, type SortDirection } from './enumerations';

export interface TableColumn<Item extends object> {
  /** Identifies the column, and the item's field that its cells show. */
  name: string;
  title: string | (() => string);
  /** In pixels, before the variant scales it; columns share what is left of the width. */
  width: number;
  type?: ColumnType;
  /** On the web it stays in view when the table is scrolled sideways, at the left edge unless it says otherwise. */
  sticky?: boolean | 'right';
  preventSort?: boolean;
  renderHeader?: (title: string) => ReactNode;
  // Methods, so that a table takes columns whose cells know more of the item.
  renderCell?(item: Item, value: unknown): ReactNode;
  /** In place of the item's field. */
  cellValue?(item: Item): unknown;
  /** The column selector doesn't offer it. */
  alwaysVisible?: boolean;
  initialHidden?: boolean;
}

export interface TableActionColumn<Item extends object> {
  /** In pixels; not scaled by the variant. */
  width: number;
  renderCell?(item: Item): ReactNode;
  /** Lets the user show and hide columns. */
  columnSelector?: { showAllText: string };
}

export interface TableSort {
  /** The sorted column. */
  name: string;
  direction: SortDirection;
}

export const EXPAND_CELL_WIDTH = 40;

export const getColumnTitle = <Item extends object>({ title }: TableColumn<Item>) =>
  typeof title === 'function' ? title() : title;

export const getCellValue = <Item extends object>(column: TableColumn<Item>, item: Item): unknown =>
  column.cellValue ? column.cellValue(item) : (item as Record<string, unknown>)[column.name];

/** Numbers stand at the end of their cells, and so does their title. */
export const getAlignment = <Item extends object>({ type }: TableColumn<Item>) =>
  type === ColumnType.Number ? 'flex-end' : 'flex-start';

export interface ColumnLayout {
  widths: number[];
  /** How far from its edge each column stops when it is pinned. */
  stickyPositions: number[];
  /** What the pinned ones take at each edge, and the outermost at the right alone. */
  pinned: { left: number; right: number; outerRight: number };
  /** Width from the first column pinned at the right to the end of the table, including unpinned columns in between. */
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
