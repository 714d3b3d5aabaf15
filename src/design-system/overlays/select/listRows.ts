import { SelectItemType, SelectSize } from './enumerations';
import { type SelectOption, type SelectSection } from './SelectContext';

/** Placeholder value for section headers, which aren't options. */
const HEADER_VALUE = `##${SelectItemType.Header}##`;

export type ListRow = { type: 'option' | 'header'; option: SelectOption } | { type: 'divider' };

export const isSection = (item: SelectOption | SelectSection): item is SelectSection => Array.isArray(item.value);

/** Flattens sections and options into rows, so that only the visible rows of a long section have to be rendered. */
export function toListRows(options: readonly (SelectOption | SelectSection)[]): ListRow[] {
  return options.flatMap((item): ListRow[] => {
    if (!isSection(item)) return [{ type: 'option', option: item }];
    return [
      ...(item.label ? [{ type: 'header' as const, option: { label: item.label, value: HEADER_VALUE } }] : []),
      ...item.value.map((option) => ({ type: 'option' as const, option })),
      { type: 'divider' },
    ];
  });
}

const DIVIDER_HEIGHT = 17;

/** Returns the height of a fixed-height row, in pixels. */
export function getListItemHeight(row: ListRow, size: SelectSize): number {
  if (row.type === 'divider') return DIVIDER_HEIGHT;
  return row.type === 'header' ? SelectSize.Small : size;
}
