import { useSyncExternalStore } from 'react';
import { useLocale } from '~/design-system';
import { type PortfolioViewKey } from '../../data/navigation/navigationStore';
import { priceStore$ } from '../../data/prices/priceStore';
import { filterSortData } from './filterSortData';
import { type SortFilterConfig } from './SortFilterConfig';
import { type SortFilterState, useSortFilterStorage } from './SortFilterStorageProvider';
import { useSortFilterConfig } from './tabConfigs';

type Row = { id: string; instrument?: string };

/**
 * Returns a list's rows as sorted and filtered by the user. A filter by profit is applied again when a missing price
 * arrives.
 */
export function useFilteredAndSortedItems<Item extends Row>(rows: readonly Item[], view: PortfolioViewKey): Item[] {
  const state = useSortFilterStorage().getSortFilterState(view);
  const config = useSortFilterConfig(view);
  const { locale } = useLocale();
  const pricedInstruments = usePricedInstruments(isFilteredByPrice(state, config) ? rows : noRows);
  return filterSortData(rows, state, config, { locale, pricedInstruments });
}

const noRows: Row[] = [];

const isFilteredByPrice = (state: SortFilterState | undefined, { filterCategories }: SortFilterConfig) =>
  filterCategories.some(
    ({ key, options }) => state?.selectedFiltersByCategory[key] && options.some(({ needsPrice }) => needsPrice),
  );

/** Returns the instruments with a known price. Later price changes don't cause a re-render. */
function usePricedInstruments(rows: readonly Row[]): ReadonlySet<string> {
  const instruments = [...new Set(rows.flatMap(({ instrument }) => instrument ?? []))];
  const subscribe = (listener: () => void) => {
    const unsubscribers = instruments.map((id) => priceStore$.subscribe(id, 'bids', listener));
    return () => unsubscribers.forEach((unsubscribe) => unsubscribe());
  };
  // Returns a string, because React would treat each new set as a change.
  const getSnapshot = () => instruments.filter((id) => priceStore$.get(id)?.bids).join();
  const priced = useSyncExternalStore(subscribe, getSnapshot, getSnapshot);
  return new Set(priced.split(','));
}
