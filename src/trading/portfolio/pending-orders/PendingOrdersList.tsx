/*
 * Renders the pending orders of a source that the parent supplies. The source goes through
 * useFilteredAndSortedListProps, which returns the props for ListShell, including the empty state.
 * A flag selects the row component for the whole list. The price subscription starts from the
 * unfiltered orders of the source and combines them with the visible rows that the shell reports.
 */
import { useFlag } from '../../data/flags/useFlag';
import { type PortfolioOrderRow } from '../../data/portfolio/records';
import { type ListSource } from '../lists/ListSource';
import { type PortfolioListProps } from '../lists/PortfolioListProps';
import { ListShell } from '../lists/ListShell';
import { useFilteredAndSortedListProps } from '../lists/useFilteredAndSortedListProps';
import { useEmptyStateProps } from '../lists/useEmptyStateProps';
import { useRowPriceSubscription } from '../lists/useRowPriceSubscription';
import { type OrderActionHandlers } from './OrderActionButtons';
import { Order } from './Order';
import { VintageOrder } from './VintageOrder';

/**
 * The modify handler has a different name at list level and is renamed when it is passed to a row.
 * Omit removes the row's name, so that there is just one modify handler to supply.
 */
export type PendingOrdersProps = PortfolioListProps &
  Omit<OrderActionHandlers, 'onModifyPress'> & { onModifyOrderPress: (orderId: string) => void };
type Props = PendingOrdersProps & { source: ListSource<PortfolioOrderRow> };

/**
 * Shared between renders so that missing rows keep the same identity. A new array on each render
 * would look like a change to hooks that compare their inputs.
 */
const emptyOrders: PortfolioOrderRow[] = [];

/** Pending orders, sorted and filtered by the user. The older design doesn't support sorting and filtering. */
export function PendingOrdersList({ source, onEmptyStatePress, onModifyOrderPress, ...sheets }: Props) {
  const { rows: allOrders = emptyOrders } = source;
  const isCurrentDesign = useFlag('currentDesign');
  // Both components take the same props, so the list can render either one without a branch.
  const Row = isCurrentDesign ? Order : VintageOrder;
  const noOrders = useEmptyStateProps(
    { primary: 'no_pending_orders', secondary: 'no_pending_orders_bottom' },
    onEmptyStatePress,
  );
  const { key, list, loadsAllRows } = useFilteredAndSortedListProps(source, 'pending_orders', noOrders);
  return (
    <ListShell
      key={key}
      {...list}
      renderRow={(order, { selected, select }) => (
        <Row
          {...sheets}
          item={order}
          buttonsVisible={selected}
          handleButtonsVisibility={select}
          onModifyPress={onModifyOrderPress}
        />
      )}
      onVisibleRowsChange={useRowPriceSubscription(allOrders, 'PENDING_ORDERS', loadsAllRows)}
      divided
    />
  );
}
