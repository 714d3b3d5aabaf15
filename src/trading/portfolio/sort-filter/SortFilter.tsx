import { type RouteProp, useRoute } from '@react-navigation/native';
import { useNavigationChoice } from '../../data/navigation/navigationStore';
import { type InstrumentDetails } from '../../data/instruments/InstrumentDetails';
import { rowsOf } from '../../data/portfolio/useRowPages';
import { useFetchAllOpenPositions } from '../../data/portfolio/useOpenPositions';
import { usePendingOrdersQuery } from '../../data/portfolio/usePortfolioOrders';
import { useLoadAllPages } from '../../data/portfolio/useLoadAllPages';
import { Column } from '../../screen-kit/device/Column';
import { useLeave } from '../../screen-kit/navigation/leaveRoute';
import { type MarginStackParamList } from '../../screen-kit/navigation/routes';
import { getPortfolioTabKey } from '../../screen-kit/navigation/portfolioTabs';
import { type ListInstrument } from './FilterOptions';
import { SortFilterContent } from './SortFilterContent';
import { initialSortFilterState } from './sortFilterReducer';
import { useSortFilterStorage, ViewMode } from './SortFilterStorageProvider';
import { useSortFilterConfig } from './tabConfigs';

/** Sorts and filters the list that the portfolio shows. */
export function SortFilter() {
  const view = getPortfolioTabKey(useNavigationChoice('selectedPortfolio'));
  if (view === 'open_positions') return <OpenPositions />;
  return view === 'pending_orders' ? <PendingOrders /> : <Sheet />;
}

const OpenPositions = () => <Sheet instruments={instrumentsOf(useFetchAllOpenPositions().data)} />;

function PendingOrders() {
  const orders = usePendingOrdersQuery();
  useLoadAllPages(orders);
  return <Sheet instruments={instrumentsOf(rowsOf(orders.data) ?? [])} />;
}

type Row = { instrument: string; instrumentDetails?: InstrumentDetails | null };

const instrumentsOf = (rows: readonly Row[]): ListInstrument[] =>
  [...new Map(rows.map(({ instrument, instrumentDetails }) => [instrument, instrumentDetails?.name ?? instrument]))]
    .map(([id, name]) => ({ id, name }))
    .toSorted((a, b) => a.name.localeCompare(b.name));

function Sheet({ instruments }: { instruments?: readonly ListInstrument[] }) {
  const view = getPortfolioTabKey(useNavigationChoice('selectedPortfolio'));
  const { params } = useRoute<RouteProp<MarginStackParamList, 'SortFilter'>>();
  const { getSortFilterState, setSortFilterState, isGrouped } = useSortFilterStorage();
  const config = useSortFilterConfig(view);
  const stored = getSortFilterState(view) ?? initialSortFilterState(config.sortOptions[0]?.key ?? '');
  // The list has a switch of its own, which may have been used since.
  const viewMode = isGrouped ? ViewMode.Grouped : ViewMode.Single;
  return (
    <Column>
      <SortFilterContent
        config={config}
        storedState={view === 'open_positions' ? { ...stored, viewMode } : stored}
        instruments={instruments}
        onApply={(state) => setSortFilterState(view, state)}
        onClose={useLeave()}
        title={params?.title}
      />
    </Column>
  );
}
