import { SelectItemType, SelectSize } from './enumerations';
import { type SelectOption, type SelectSection } from './SelectContext';

/** The value that the header row of a section carries in place of an option's. */
const HEADER_VALUE = `##${SelectItemType.Header}##`;

export type ListRow = { type: 'option' | 'header'; option: SelectOption } | { type: 'divider' };

export const isSection = (item: SelectOption | SelectSection): item is SelectSection => Array.isArray(item.value);

/** Sections and options as one flat list of rows, so that also a long section is drawn only where it is seen. */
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

/** The height of a row that doesn't grow with its content. */
export function getListItemHeight(row: ListRow, size: SelectSize): number {
  if (row.type === 'divider') return DIVIDER_HEIGHT;
  return row.type === 'header' ? SelectSize.Small : size;
}
