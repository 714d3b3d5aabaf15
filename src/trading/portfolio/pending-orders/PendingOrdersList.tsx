import { useFlag } from '../../data/flags/useFlag';
import { type PortfolioOrderRow } from '../../data/portfolio/records';
import { type ListSource } from '../lists/ListSource';
import { type PortfolioListProps } from '../lists/PortfolioListProps';
import { ListShell } from '../lists/ListShell';
import { useEmptyState, useNoMatches } from '../lists/useEmptyState';
import { useRowPrices } from '../lists/useRowPrices';
import { useWholeList } from '../lists/useWholeList';
import { useSortFilterStorage } from '../sort-filter/SortFilterStorageProvider';
import { useFilteredAndSortedItems } from '../sort-filter/useFilteredAndSortedItems';
import { type OrderActions } from './OrderActionButtons';
import { Order } from './Order';
import { VintageOrder } from './VintageOrder';

export type PendingOrdersProps = PortfolioListProps &
  Omit<OrderActions, 'onModifyPress'> & { onModifyOrderPress: (orderId: string) => void };
type Props = PendingOrdersProps & { source: ListSource<PortfolioOrderRow> };

const none: PortfolioOrderRow[] = [];

/** The orders as the user has chosen to see them. In the older design there is nothing to choose. */
export function PendingOrdersList({ source, onEmptyStatePress, onModifyOrderPress, ...sheets }: Props) {
  const { rows: all = none } = source;
  const isCurrent = useFlag('currentDesign');
  const Row = isCurrent ? Order : VintageOrder;
  const orders = useFilteredAndSortedItems(all, 'pending_orders');
  const choice = useSortFilterStorage().getSortFilterState('pending_orders');
  const isWhole = isCurrent && choice !== undefined;
  useWholeList(source, isWhole);
  const noOrders = useEmptyState(
    { primary: 'no_pending_orders', secondary: 'no_pending_orders_bottom' },
    onEmptyStatePress,
  );
  const noMatches = useNoMatches('pending_orders');
  return (
    <ListShell
      // Another choice is read from its top.
      key={JSON.stringify(choice)}
      source={isCurrent ? { ...source, rows: source.rows && orders } : source}
      renderRow={(order, { selected, select }) => (
        <Row
          {...sheets}
          item={order}
          buttonsVisible={selected}
          handleButtonsVisibility={select}
          onModifyPress={onModifyOrderPress}
        />
      )}
      onVisible={useRowPrices(all, 'PENDING_ORDERS', isWhole)}
      divided
      empty={all.length > 0 ? noMatches : noOrders}
    />
  );
}
