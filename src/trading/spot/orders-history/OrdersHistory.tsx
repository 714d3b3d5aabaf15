import { OrderType } from '~/design-system';
import { TradeDirectionToPembloSide } from '../../data/enumerations/trading';
import { formatLongName } from '../../data/formatting/names';
import { useLoader } from '../../data/loader/loaders';
import { type PortfolioOrderRow } from '../../data/portfolio/records';
import { usePortfolioHistoryQuery } from '../../data/portfolio/usePortfolioOrders';
import { rowsOf } from '../../data/portfolio/useRowPages';
import { ListShell } from '../../portfolio/lists/ListShell';
import { listSource } from '../../portfolio/lists/ListSource';
import { useEmptyState } from '../../portfolio/lists/useEmptyState';
import { PastOrderCard } from './PastOrderCard';

/** A past order whose details can be seen; of some only the id is known. */
export type PastOrderRow = Pick<PortfolioOrderRow, 'id'> & Partial<PortfolioOrderRow>;

export type OrdersHistoryProps = { onEmptyStatePress: () => void; onOrderPress: (order: PastOrderRow) => void };

/** The orders that have ended, and how. */
export function OrdersHistory({ onEmptyStatePress, onOrderPress }: OrdersHistoryProps) {
  const query = usePortfolioHistoryQuery();
  const source = listSource(query, rowsOf(query.data));
  useLoader(source.loading);
  return (
    <ListShell
      source={source}
      empty={useEmptyState({ primary: 'no_order_history', secondary: 'no_order_history_bottom' }, onEmptyStatePress)}
      renderRow={(order) => <HistoryOrder order={order} onPress={() => onOrderPress(order)} />}
      divided
    />
  );
}

/** Decimals for a coin that isn't known any more. */
const FALLBACK_PRECISION = 2;

function HistoryOrder({ order, onPress }: { order: PortfolioOrderRow; onPress: () => void }) {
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
      orderType={order.type ?? OrderType.Market}
      precision={coin?.displayPrecision || FALLBACK_PRECISION}
      stopLossPrice={order.stopLoss}
      takeProfitPrice={order.takeProfit}
      onPress={onPress}
    />
  );
}
