import { Box, QuantityUnit } from '~/design-system';
import { HistoryOrderSummary } from '../../components/order-summary/HistoryOrderSummary';
import { MarginPortfolioTabs } from '../../data/enumerations/portfolioTabs';
import { TradeDirectionToPembloSide } from '../../data/enumerations/trading';
import { formatLongName } from '../../data/formatting/names';
import { type OrderRow, type PastOrder } from '../../data/portfolio/records';
import { usePortfolioHistoryQuery } from '../../data/portfolio/usePortfolioOrders';
import { rowsOf } from '../../data/portfolio/useRowPages';
import { type PortfolioListProps } from '../lists/PortfolioListProps';
import { listSource } from '../lists/ListSource';
import { ListShell } from '../lists/ListShell';
import { useChosenRows } from '../lists/useChosenRows';
import { useEmptyState } from '../lists/useEmptyState';
import { useListReading } from '../lists/useListReading';

/** The orders that have ended, and how. */
export function OrdersHistory({ onEmptyStatePress }: PortfolioListProps) {
  const query = usePortfolioHistoryQuery();
  const source = listSource(query, rowsOf(query.data));
  useListReading(source, MarginPortfolioTabs.OrdersHistory);
  const empty = useEmptyState({ primary: 'no_order_history', secondary: 'no_order_history_bottom' }, onEmptyStatePress);
  const { key, list } = useChosenRows(source, 'orders_history', empty);
  return <ListShell key={key} {...list} renderRow={(order) => <HistoryOrder order={order} />} divided />;
}

/** Decimals for an instrument that isn't known any more. */
const FALLBACK_PRECISION = 2;

function HistoryOrder({ order }: { order: OrderRow<PastOrder> }) {
  const { instrument, instrumentDetails, executionTime } = order;
  return (
    <Box margin={[2]}>
      <HistoryOrderSummary
        id={order.id}
        price={order.price}
        executionPrice={order.price || undefined}
        creationDate={order.creationTime}
        executionDate={executionTime && executionTime > 0 ? executionTime : undefined}
        expiryDate={order.expiryTime}
        status={order.status}
        side={TradeDirectionToPembloSide[order.direction]}
        orderType={order.type}
        instrumentName={instrumentDetails?.name ?? formatLongName(instrument)}
        symbol={instrumentDetails?.id ?? instrument}
        quantity={{ type: QuantityUnit.Lots, value: order.quantity }}
        minTradeSize={instrumentDetails?.minTradeSize}
        precision={instrumentDetails?.displayPrecision || FALLBACK_PRECISION}
        stopLossPrice={order.stopLoss}
        takeProfitPrice={order.takeProfit}
      />
    </Box>
  );
}
