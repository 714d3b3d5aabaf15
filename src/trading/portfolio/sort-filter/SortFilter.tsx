/*
 * Shows the sort and filter form for whichever portfolio list is selected, and connects it to the
 * stored choices. The selected tab decides which small component runs, and that component supplies
 * the rows from which the instrument filter is built. The rows are reduced to instruments, merged
 * with the ones already chosen in the filter, and handed to the form with the stored state or a
 * default. Applying the form writes its state back under the same tab key, so reading and writing
 * must both use the key derived from the navigation store.
 */
import { ContentColumn, useDismissHandler } from '~/design-system';
import { type RouteProp, useRoute } from '@react-navigation/native';
import { type ComponentType } from 'react';
import { type PortfolioViewKey, useNavigationStoreValue } from '../../data/navigation/navigationStore';
import { type InstrumentDetails } from '../../data/instruments/InstrumentDetails';
import { useInstrumentsBase } from '../../data/instruments/useInstrumentStore';
import { getUniqueRows, type RowPages } from '../../data/portfolio/usePagedRows';
import { useFetchAllOpenPositions } from '../../data/portfolio/useOpenPositions';
import { usePendingOrdersQuery, usePortfolioHistoryQuery } from '../../data/portfolio/usePortfolioOrders';
import { useLoadAllPages } from '../../data/portfolio/useLoadAllPages';
import { useClosedTrades } from '../closed-trades/useClosedTrades';
import { useCloseScreen } from '../../screen-kit/navigation/removeRoute';
import { type MarginStackParamList } from '../../screen-kit/navigation/routes';
import { getPortfolioTabKey } from '../../screen-kit/navigation/portfolioTabs';
import { type FilterInstrument } from './FilterOptions';
import { SortFilterContent } from './SortFilterContent';
import { getDefaultSortFilterState } from './sortFilterReducer';
import { useSortFilterStorage, ViewMode } from './SortFilterStorageProvider';
import { getDefaultSortKey, useSortFilterConfig } from './tabConfigs';

/** Screen with the sort and filter options of the selected portfolio list. */
export function SortFilter() {
  const view = getPortfolioTabKey(useNavigationStoreValue('selectedPortfolio'));
  // The entries are separate component types, so another view unmounts the old one and mounts the
  // new one. Each can therefore call its own query hook without changing the hook order of
  // `SortFilter`.
  const List = sortFilterSheets[view];
  return <List />;
}

/**
 * Defined once at module level to keep each component's identity stable. If the functions were
 * created while `SortFilter` renders, React would remount the form each time and drop the
 * unapplied selection.
 */
const sortFilterSheets: Record<PortfolioViewKey, ComponentType> = {
  open_positions: () => <SortFilterSheet instruments={getInstruments(useFetchAllOpenPositions().data)} />,
  pending_orders: () => <PagedSortFilterSheet pages={usePendingOrdersQuery()} />,
  closed_positions: () => <PagedSortFilterSheet pages={useClosedTrades()} />,
  orders_history: () => <PagedSortFilterSheet pages={usePortfolioHistoryQuery()} />,
  activity: () => <SortFilterSheet />,
};

type Row = { id: string; instrument?: string; instrumentDetails?: InstrumentDetails | null };

/** Loads all pages of the list, so that the filter contains all of its instruments. */
function PagedSortFilterSheet({ pages }: { pages: Parameters<typeof useLoadAllPages>[0] & { data?: RowPages<Row> } }) {
  useLoadAllPages(pages);
  return <SortFilterSheet instruments={getInstruments(getUniqueRows(pages.data) ?? [])} />;
}

/**
 * Drops rows without an instrument, but keeps duplicates, which `useFilterInstruments` merges by
 * ID.
 */
const getInstruments = (rows: readonly Row[]): FilterInstrument[] =>
  rows.flatMap(({ instrument, instrumentDetails }) =>
    instrument ? { id: instrument, name: instrumentDetails?.name ?? instrument } : [],
  );

/** Returns the instruments in the list, and those that are selected in the filter but no longer in the list. */
function useFilterInstruments(
  listInstruments: readonly FilterInstrument[],
  filteredIds: readonly string[] = [],
): FilterInstrument[] {
  // The result is read by index below, so it has to be in the order of `filteredIds`. An entry
  // without a name falls back to the ID.
  const instrumentsBase = useInstrumentsBase(filteredIds);
  const filterInstruments = filteredIds.map((id, index) => ({ id, name: instrumentsBase[index]?.name ?? id }));
  // Later entries replace earlier ones with the same ID, so the name from the list wins over the
  // one from the base data. With EURUSD filtered and two EURUSD rows in the list, one option
  // remains.
  const byId = new Map([...filterInstruments, ...listInstruments].map((instrument) => [instrument.id, instrument]));
  return [...byId.values()].toSorted((a, b) => a.name.localeCompare(b.name));
}

function SortFilterSheet({ instruments = [] }: { instruments?: readonly FilterInstrument[] }) {
  const view = getPortfolioTabKey(useNavigationStoreValue('selectedPortfolio'));
  const { params } = useRoute<RouteProp<MarginStackParamList, 'SortFilter'>>();
  const { getSortFilterState, setSortFilterState, isGrouped } = useSortFilterStorage();
  const config = useSortFilterConfig(view);
  const stored = getSortFilterState(view) ?? getDefaultSortFilterState(getDefaultSortKey(config));
  // Uses `isGrouped` instead of the stored grouping, because the user may have changed it with the switch in the list.
  const viewMode = isGrouped ? ViewMode.Grouped : ViewMode.Single;
  const closeScreen = useCloseScreen();
  useDismissHandler(closeScreen);
  return (
    <ContentColumn>
      <SortFilterContent
        config={config}
        storedState={view === 'open_positions' ? { ...stored, viewMode } : stored}
        instruments={useFilterInstruments(instruments, stored.selectedFiltersByCategory.instruments)}
        onApply={(state) => setSortFilterState(view, state)}
        onClose={closeScreen}
        title={params?.title}
      />
    </ContentColumn>
  );
}
