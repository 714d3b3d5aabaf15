/*
 * Holds the sort field and direction of a transaction list in React state and derives both the
 * sorted rows and the dropdown items from them on each render. Selecting an item updates the
 * field, and the re-render that follows sorts the data again and moves the checkmark.
 */
import { useState } from 'react';
import { type ThemeDefinition } from '~/design-system';
import { IconName, IconSize, useLocale } from '~/design-system/older';
import { compareByProperty, type TransactionSortField, TransactionsSortOrder } from './compareByProperty';
import { type LocalizedTransaction } from './localizeTransaction';

/**
 * The array order is the item order in the dropdown, and `onSortSelection` turns an index back
 * into a key with this same array.
 */
const fields = [
  { key: 'id', name: 'date' },
  { key: 'label', name: 'type' },
  { key: 'instrumentDisplayName', name: 'market' },
  { key: 'units', name: 'units' },
  { key: 'price', name: 'price' },
  { key: 'netPL', name: 'net_profit_loss_abbr' },
] as const;

/** Sorts the list and returns the items for the sort dropdown. */
export function useSortDropdown(
  data: readonly LocalizedTransaction[],
  initialOrder: TransactionsSortOrder,
  initialField: TransactionSortField,
  { colors }: Pick<ThemeDefinition, 'colors'>,
) {
  const { lang } = useLocale();
  // The initial order and field count only on the first render; later changes to these arguments
  // are ignored.
  const [sortOrder, setSortOrder] = useState(initialOrder);
  const [sortType, setSortType] = useState(initialField);
  const sortDropdownItems = fields.map(({ key, name }) => ({
    key,
    text: lang(name),
    selected: key === sortType,
    disappearOnUncheck: true,
    customIcon: { icon: IconName.Checkmark, size: IconSize.Medium, color: colors.fontPrimary },
    textStyles: `font-size: 14px; color: ${colors.fontPrimary};`,
    containerStyles: `justify-content: space-between; background-color: ${colors.colorPrimary};`,
  }));
  return {
    sortDropdownItems,
    sortedData: data.toSorted(compareByProperty(sortType, sortOrder)),
    sortOrder,
    sortType,
    toggleSortOrder: () =>
      setSortOrder(
        sortOrder === TransactionsSortOrder.Ascending
          ? TransactionsSortOrder.Descending
          : TransactionsSortOrder.Ascending,
      ),
    sortButtonTextFormat: (text: string) => lang('sort_by_x', { sortType: text }),
    // An index without an entry, such as 6, keeps the current field.
    onSortSelection: (index: number) => setSortType(fields[index]?.key ?? sortType),
    setSortType,
  };
}
