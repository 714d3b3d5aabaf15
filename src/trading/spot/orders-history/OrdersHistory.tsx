/*
 * Lists past spot orders from the portfolio history query. The query's data passes through
 * `getUniqueRows` before it is combined with the query into the source that `ListShell` draws
 * from. Each row copes with a coin whose instrument details are missing by falling back to the
 * order's own instrument and a fixed precision.
 */
import { TradeDirectionToPembloSide } from '../../data/enumerations/trading';
import { formatLongName } from '../../data/formatting/names';
import { useLoader } from '../../data/loader/loaders';
import { type OrderRow, type PastOrder } from '../../data/portfolio/records';
import { type PastOrderOrId, usePortfolioHistoryQuery } from '../../data/portfolio/usePortfolioOrders';
import { getUniqueRows } from '../../data/portfolio/usePagedRows';
import { ListShell } from '../../portfolio/lists/ListShell';
import { createListSource } from '../../portfolio/lists/ListSource';
import { useEmptyStateProps } from '../../portfolio/lists/useEmptyStateProps';
import { PastOrderCard } from './PastOrderCard';

/**
 * `onOrderPress` takes a whole order or just its id; the list below passes the row that it already
 * has.
 */
export type OrdersHistoryProps = { onEmptyStatePress: () => void; onOrderPress: (order: PastOrderOrId) => void };

export function OrdersHistory({ onEmptyStatePress, onOrderPress }: OrdersHistoryProps) {
  const query = usePortfolioHistoryQuery();
  const source = createListSource(query, getUniqueRows(query.data));
  useLoader(source.loading);
  return (
    <ListShell
      source={source}
      empty={useEmptyStateProps(
        { primary: 'no_order_history', secondary: 'no_order_history_bottom' },
        onEmptyStatePress,
      )}
      renderRow={(order) => <HistoryOrderRow order={order} onPress={() => onOrderPress(order)} />}
      divided
    />
  );
}

/** Decimal places for coins that are no longer listed. */
const FALLBACK_PRECISION = 2;

/**
 * Maps an order to a card. An execution price of 0 is left out, though `price` still receives the
 * 0.
 */
function HistoryOrderRow({ order, onPress }: { order: OrderRow<PastOrder>; onPress: () => void }) {
  // An `executionTime` of null or 0 counts as not executed and gives no date; otherwise 0 could
  // appear as a date in 1970.
  const { instrument, instrumentDetails: coin, executionTime } = order;
  return (
    <PastOrderCard
      id={order.id}
      price={order.price}
      executionPrice={order.price || undefined}
      creationDate={order.creationTime}
      executionDate={executionTime && executionTime > 0 ? executionTime : undefined}
      expiryDate={order.expiryTime}
      status={order.status}
      side={TradeDirectionToPembloSide[order.direction]}
      instrumentName={coin?.name ?? formatLongName(instrument)}
      cryptoSymbol={coin?.id ?? instrument}
      cryptoQuantity={order.quantity}
      orderType={order.type}
      precision={coin?.displayPrecision || FALLBACK_PRECISION}
      stopLossPrice={order.stopLoss}
      takeProfitPrice={order.takeProfit}
      onPress={onPress}
    />
  );
}
