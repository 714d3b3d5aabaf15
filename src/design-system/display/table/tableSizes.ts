import { TextSize } from '../../foundations/text/enumerations';
import { GridVariant } from '../../foundations/theme/grid';
import { TableVariant } from './enumerations';

export interface TableSizes {
  headerHeight: number;
  rowHeight: number;
  headerTextSize: TextSize;
  cellTextSize: TextSize;
  cellPadding: number;
  columnWidthModifier: number;
}

const unit = GridVariant.Tertiary;

export const tableSizes: Record<TableVariant, TableSizes> = {
  [TableVariant.Primary]: {
    headerHeight: 8 * unit,
    rowHeight: 9 * unit,
    headerTextSize: TextSize.size12,
    cellTextSize: TextSize.size14,
    cellPadding: 10,
    columnWidthModifier: 1,
  },
  [TableVariant.Secondary]: {
    headerHeight: 7 * unit,
    rowHeight: 8 * unit,
    headerTextSize: TextSize.size10,
    cellTextSize: TextSize.size12,
    cellPadding: 5,
    columnWidthModifier: 0.82,
  },
  [TableVariant.Tertiary]: {
    headerHeight: 10 * unit,
    rowHeight: 11 * unit,
    headerTextSize: TextSize.size16,
    cellTextSize: TextSize.size18,
    cellPadding: 10,
    columnWidthModifier: 1.2,
  },
};
