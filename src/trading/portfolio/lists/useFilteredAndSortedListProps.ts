import { type StaticMessageProps } from '~/design-system';
import { useFlag } from '../../data/flags/useFlag';
import { type PortfolioViewKey } from '../../data/navigation/navigationStore';
import { useSortFilterStorage } from '../sort-filter/SortFilterStorageProvider';
import { useFilteredAndSortedItems } from '../sort-filter/useFilteredAndSortedItems';
import { type ListSource } from './ListSource';
import { useNoFilterMatchesProps } from './useEmptyStateProps';
import { useLoadAllRows } from './useLoadAllRows';

type Row = { id: string; instrument?: string };

const noRows: never[] = [];

/**
 * Returns the props for a list that the user can sort and filter. The older design doesn't support this and shows all
 * rows.
 */
export function useFilteredAndSortedListProps<Item extends Row>(
  source: ListSource<Item>,
  view: PortfolioViewKey,
  empty: StaticMessageProps,
) {
  const { rows: allRows = noRows } = source;
  const isCurrentDesign = useFlag('currentDesign');
  const sortFilterState = useSortFilterStorage().getSortFilterState(view);
  const loadsAllRows = isCurrentDesign && sortFilterState !== undefined;
  const rows = useFilteredAndSortedItems(allRows, view);
  const noMatches = useNoFilterMatchesProps(view);
  useLoadAllRows(source, loadsAllRows);
  return {
    list: {
      source: isCurrentDesign ? { ...source, rows: source.rows && rows } : source,
      empty: allRows.length > 0 ? noMatches : empty,
    },
    /** React key for the list. Changes with the sort order and filters, so that the list starts at the top again. */
    key: JSON.stringify(sortFilterState),
    /** Whether the list loads all of its pages, which is necessary for sorting and filtering. */
    loadsAllRows,
  };
}
