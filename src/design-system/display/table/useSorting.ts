import { useState } from 'react';
import { useLocale } from '../../foundations/locale/useLocale';
import { type TableColumn, type TableSort } from './columns';
import { sortRows } from './sortRows';

/** Returns the current sort order and the sorted rows. Hiding the sorted column doesn't change the order. */
export function useSorting<Item extends object>(
  columns: readonly TableColumn<Item>[],
  data: readonly Item[],
  initialSort: TableSort | undefined,
  isSortedByOwner: boolean,
) {
  const { locale } = useLocale();
  const [sort, setSort] = useState(initialSort);
  const column = isSortedByOwner ? undefined : columns.find(({ name }) => name === sort?.name);
  return { sort, setSort, sortedData: column && sort ? sortRows(data, column, sort.direction, locale) : data };
}
