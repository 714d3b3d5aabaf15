/*
 * Lists the pending orders that the GraphQL service returns and reshapes each one into the common
 * order type that the row component expects. The IDs of the visible rows travel in a loop: the
 * list reports them, they are kept in state, and the update hook receives them together with the
 * source's fetch count.
 */
import { type OrderType } from '~/design-system';
import { type Side, SideToPembloSide } from '../../data/enumerations/conversions';
import { getInstrumentName } from '../../data/formatting/names';
import { graphql } from '../../data/graphql/documents';
import { usePendingOrdersUpdate } from '../../data/graphql/hooks';
import { useLoader } from '../../data/loader/loaders';
import { ListShell } from '../../portfolio/lists/ListShell';
import { useEmptyStateProps } from '../../portfolio/lists/useEmptyStateProps';
import { useVisibleRowIds } from '../../portfolio/lists/useVisibleRowIds';
import { useLegacyPendingOrders } from '../../portfolio/pending-orders/LegacyPendingOrders';
import { CashListHeader } from '../lists/CashListHeader';
import { Order } from './Order';
import { type PendingOrdersProps } from './PendingOrders';

/**
 * Declares only the fields that the rows use. The query selects more of them, such as the book and
 * the current price, and those are not visible to the type checker here.
 */
type LegacyPendingOrder = {
  id: string;
  /**
   * Can be null. The row then gets an empty symbol and no quote currency, and the order falls back
   * to the account currency.
   */
  instrument: { symbol: string; name: string; currency: string } | null;
  type: OrderType;
  side: Side;
  price: number;
  quantity: number;
  expiryTime: number | null;
  displayPrecision: number;
};

/**
 * The result type is written by hand next to the query text, so a field that is renamed or removed
 * in one has to be changed in the other too.
 */
export const pendingOrdersQuery = graphql<{ pendingOrders: LegacyPendingOrder[] | null }>(`
  query Spot_PendingOrders_PendingOrdersQuery {
    pendingOrders {
      id
      instrument {
        symbol
        name
        currency
        book {
          symbol
          displayPrecision
        }
      }
      type
      side
      price
      quantity
      expiryTime
      executionTime
      placementTime
      stopLoss
      takeProfit
      tradeValue
      marginUsed
      distanceFromCurrentPrice
      displayPrecision
      currentPrice
    }
  }
`);

/** Pending orders of the account, with data from the GraphQL service. */
export function LegacyPendingOrders({ onEmptyStatePress, ...actions }: PendingOrdersProps) {
  const source = useLegacyPendingOrders(pendingOrdersQuery);
  useLoader(source.loading);
  const { ids, setVisible } = useVisibleRowIds(source.rows);
  // Depends on the visible rows, so the list below must keep passing its changes to setVisible.
  usePendingOrdersUpdate(ids, source.fetchCount);
  return (
    <ListShell
      source={source}
      empty={useEmptyStateProps(
        { primary: 'no_pending_orders', secondary: 'no_pending_orders_bottom' },
        onEmptyStatePress,
      )}
      header={source.rows?.length ? <CashListHeader secondTitle="pending_orders_value" /> : undefined}
      renderRow={({ instrument, ...order }, { selected, select }) => (
        <Order
          {...actions}
          order={{
            ...order,
            side: SideToPembloSide[order.side],
            symbol: instrument?.symbol ?? '',
            name: getInstrumentName(instrument),
            coin: getInstrumentName(instrument),
            quoteCurrency: instrument?.currency,
          }}
          isSelected={selected}
          onSelect={select}
        />
      )}
      onVisibleRowsChange={setVisible}
      divided
    />
  );
}
