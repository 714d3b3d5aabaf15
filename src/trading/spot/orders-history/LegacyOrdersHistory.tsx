/*
 * Lists past spot orders from the GraphQL service. `useLegacyOrdersHistory` runs the query and
 * supplies the source that `ListShell` draws from, and each row is converted to the enumerations
 * and property names of `PastOrderCard`. Orders that get cancelled while the list is open cause a
 * reload. A press passes on just the order's id, so the receiver has to load the details by
 * itself.
 */
import {
  type OrderStatus,
  OrderStatusToPembloOrderStatus,
  type OrderType,
  OrderTypeToPembloOrderType,
} from '../../data/enumerations/conversions';
import { type TradeDirection, TradeDirectionToPembloSide } from '../../data/enumerations/trading';
import { graphql } from '../../data/graphql/documents';
import { useOrdersStatus } from '../../data/graphql/useTradingStatus';
import { useLoader } from '../../data/loader/loaders';
import { ListShell } from '../../portfolio/lists/ListShell';
import { useEmptyStateProps } from '../../portfolio/lists/useEmptyStateProps';
import { useLegacyOrdersHistory } from '../../portfolio/orders-history/LegacyOrdersHistory';
import { type OrdersHistoryProps } from './OrdersHistory';
import { PastOrderCard } from './PastOrderCard';

/**
 * One row as the service returns it. `type`, `direction` and `status` have to go through the
 * conversion maps before a card can show them.
 */
type LegacyPastOrder = {
  id: string;
  instrumentSymbol: string;
  /**
   * If this is empty, the card shows `instrumentSymbol` instead, both as the name and as the
   * coin's symbol.
   */
  instrumentName: string;
  type: OrderType;
  direction: TradeDirection;
  quantity: number;
  creationTime: number | null;
  stopLoss: number | null;
  takeProfit: number | null;
  displayPrecision: number;
  status: OrderStatus;
  /** Execution price. */
  finalPrice: number | null;
};

/**
 * `offset` and `limit` are required by the query, so rows are requested in sections and not as the
 * whole history.
 */
export const ordersHistoryQuery = graphql<
  { ordersHistoryV5: LegacyPastOrder[] | null },
  { offset: number; limit: number }
>(`
  query Spot_OrdersHistory_OrdersHistoryV5Query($offset: Int!, $limit: Int!) {
    ordersHistoryV5(offset: $offset, limit: $limit) {
      id
      instrumentSymbol
      instrumentName
      type
      direction
      executionTime
      closePrice
      quantity
      time
      creationTime
      stopLoss
      takeProfit
      displayPrecision
      status
      commission
      finalPrice
    }
  }
`);

/** Past orders, with data from the GraphQL service. */
export function LegacyOrdersHistory({ onEmptyStatePress, onOrderPress }: OrdersHistoryProps) {
  const source = useLegacyOrdersHistory(ordersHistoryQuery);
  useLoader(source.loading);
  // A cancelled order becomes a past order, so the rows already loaded no longer cover it. The
  // length check avoids a reload when a status update has no cancellations.
  useOrdersStatus(({ cancelled }) => {
    if (cancelled.length > 0) void source.reload();
  });
  return (
    <ListShell
      source={source}
      empty={useEmptyStateProps(
        { primary: 'no_order_history', secondary: 'no_order_history_bottom' },
        onEmptyStatePress,
      )}
      renderRow={(order) => (
        <PastOrderCard
          id={order.id}
          price={order.finalPrice ?? undefined}
          executionPrice={order.finalPrice ?? undefined}
          creationDate={order.creationTime}
          status={OrderStatusToPembloOrderStatus[order.status]}
          side={TradeDirectionToPembloSide[order.direction]}
          instrumentName={order.instrumentName || order.instrumentSymbol}
          cryptoSymbol={order.instrumentName || order.instrumentSymbol}
          cryptoQuantity={order.quantity}
          orderType={OrderTypeToPembloOrderType[order.type]}
          precision={order.displayPrecision}
          stopLossPrice={order.stopLoss}
          takeProfitPrice={order.takeProfit}
          onPress={() => onOrderPress({ id: order.id })}
        />
      )}
      divided
    />
  );
}
