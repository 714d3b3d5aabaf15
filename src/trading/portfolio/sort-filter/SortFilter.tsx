import { Column, useDismissal } from '~/design-system';
import { type RouteProp, useRoute } from '@react-navigation/native';
import { type ComponentType } from 'react';
import { type PortfolioViewKey, useNavigationChoice } from '../../data/navigation/navigationStore';
import { type InstrumentDetails } from '../../data/instruments/InstrumentDetails';
import { useInstrumentsBase } from '../../data/instruments/useInstrumentStore';
import { type RowPages, rowsOf } from '../../data/portfolio/useRowPages';
import { useFetchAllOpenPositions } from '../../data/portfolio/useOpenPositions';
import { usePendingOrdersQuery, usePortfolioHistoryQuery } from '../../data/portfolio/usePortfolioOrders';
import { useLoadAllPages } from '../../data/portfolio/useLoadAllPages';
import { useClosedTrades } from '../closed-trades/useClosedTrades';
import { useLeave } from '../../screen-kit/navigation/leaveRoute';
import { type MarginStackParamList } from '../../screen-kit/navigation/routes';
import { getPortfolioTabKey } from '../../screen-kit/navigation/portfolioTabs';
import { type ListInstrument } from './FilterOptions';
import { SortFilterContent } from './SortFilterContent';
import { initialSortFilterState } from './sortFilterReducer';
import { useSortFilterStorage, ViewMode } from './SortFilterStorageProvider';
import { defaultSortOf, useSortFilterConfig } from './tabConfigs';

/** Sorts and filters the list that the portfolio shows. */
export function SortFilter() {
  const view = getPortfolioTabKey(useNavigationChoice('selectedPortfolio'));
  const List = sheets[view];
  return <List />;
}

const sheets: Record<PortfolioViewKey, ComponentType> = {
  open_positions: () => <Sheet instruments={instrumentsOf(useFetchAllOpenPositions().data)} />,
  pending_orders: () => <PagedSheet pages={usePendingOrdersQuery()} />,
  closed_positions: () => <PagedSheet pages={useClosedTrades()} />,
  orders_history: () => <PagedSheet pages={usePortfolioHistoryQuery()} />,
  activity: () => <Sheet />,
};

type Row = { id: string; instrument?: string; instrumentDetails?: InstrumentDetails | null };

/** A list is read to its end, so that the filter knows all its instruments. */
function PagedSheet({ pages }: { pages: Parameters<typeof useLoadAllPages>[0] & { data?: RowPages<Row> } }) {
  useLoadAllPages(pages);
  return <Sheet instruments={instrumentsOf(rowsOf(pages.data) ?? [])} />;
}

const instrumentsOf = (rows: readonly Row[]): ListInstrument[] =>
  rows.flatMap(({ instrument, instrumentDetails }) =>
    instrument ? { id: instrument, name: instrumentDetails?.name ?? instrument } : [],
  );

/** The instruments of a list, and those that its filter names though the list has none of their rows any more. */
function useOffered(ofList: readonly ListInstrument[], filtered: readonly string[] = []): ListInstrument[] {
  const known = useInstrumentsBase(filtered);
  const ofFilter = filtered.map((id, index) => ({ id, name: known[index]?.name ?? id }));
  const byId = new Map([...ofFilter, ...ofList].map((instrument) => [instrument.id, instrument]));
  return [...byId.values()].toSorted((a, b) => a.name.localeCompare(b.name));
}

function Sheet({ instruments = [] }: { instruments?: readonly ListInstrument[] }) {
  const view = getPortfolioTabKey(useNavigationChoice('selectedPortfolio'));
  const { params } = useRoute<RouteProp<MarginStackParamList, 'SortFilter'>>();
  const { getSortFilterState, setSortFilterState, isGrouped } = useSortFilterStorage();
  const config = useSortFilterConfig(view);
  const stored = getSortFilterState(view) ?? initialSortFilterState(defaultSortOf(config));
  // The list has a switch of its own, which may have been used since.
  const viewMode = isGrouped ? ViewMode.Grouped : ViewMode.Single;
  const leave = useLeave();
  useDismissal(leave);
  return (
    <Column>
      <SortFilterContent
        config={config}
        storedState={view === 'open_positions' ? { ...stored, viewMode } : stored}
        instruments={useOffered(instruments, stored.selectedFiltersByCategory.instruments)}
        onApply={(state) => setSortFilterState(view, state)}
        onClose={leave}
        title={params?.title}
      />
    </Column>
  );
}
