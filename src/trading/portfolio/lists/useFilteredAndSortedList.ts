import { type StaticMessageProps } from '~/design-system';
import { useFlag } from '../../data/flags/useFlag';
import { type PortfolioViewKey } from '../../data/navigation/navigationStore';
import { useSortFilterStorage } from '../sort-filter/SortFilterStorageProvider';
import { useFilteredAndSortedItems } from '../sort-filter/useFilteredAndSortedItems';
import { type ListSource } from './ListSource';
import { useNoFilterMatchesState } from './useEmptyState';
import { useLoadAllRows } from './useLoadAllRows';

type Row = { id: string; instrument?: string };

const none: never[] = [];

/** A list as the user has chosen to see it, for its shell. In the older design there is nothing to choose. */
export function useFilteredAndSortedList<Item extends Row>(
  source: ListSource<Item>,
  view: PortfolioViewKey,
  empty: StaticMessageProps,
) {
  const { rows: all = none } = source;
  const isCurrent = useFlag('currentDesign');
  const choice = useSortFilterStorage().getSortFilterState(view);
  const isWhole = isCurrent && choice !== undefined;
  const rows = useFilteredAndSortedItems(all, view);
  const noMatches = useNoFilterMatchesState(view);
  useLoadAllRows(source, isWhole);
  return {
    list: {
      source: isCurrent ? { ...source, rows: source.rows && rows } : source,
      empty: all.length > 0 ? noMatches : empty,
    },
    /** Another choice is read from its top. */
    key: JSON.stringify(choice),
    /** Whether every page is loaded. */
    isWhole,
  };
}
