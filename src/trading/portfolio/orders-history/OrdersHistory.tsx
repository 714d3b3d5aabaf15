/*
 * Shows past orders with the user's sorting and filtering. Rows from the query are reduced to
 * unique ones and wrapped in a list source, which goes to the refresh hook as it is. The same
 * source then passes through useFilteredAndSortedListProps, and ListShell renders the result with
 * HistoryOrderRow. Instrument details can be missing from an order, so the row has fallbacks for
 * the name, symbol and precision.
 */
import { Box, QuantityUnit } from '~/design-system';
import { HistoryOrderSummary } from '../../components/order-summary/HistoryOrderSummary';
import { MarginPortfolioTabs } from '../../data/enumerations/portfolioTabs';
import { TradeDirectionToPembloSide } from '../../data/enumerations/trading';
import { formatLongName } from '../../data/formatting/names';
import { type OrderRow, type PastOrder } from '../../data/portfolio/records';
import { usePortfolioHistoryQuery } from '../../data/portfolio/usePortfolioOrders';
import { getUniqueRows } from '../../data/portfolio/usePagedRows';
import { type PortfolioListProps } from '../lists/PortfolioListProps';
import { createListSource } from '../lists/ListSource';
import { ListShell } from '../lists/ListShell';
import { useFilteredAndSortedListProps } from '../lists/useFilteredAndSortedListProps';
import { useEmptyStateProps } from '../lists/useEmptyStateProps';
import { usePortfolioListRefresh } from '../lists/usePortfolioListRefresh';

export function OrdersHistory({ onEmptyStatePress }: PortfolioListProps) {
  const query = usePortfolioHistoryQuery();
  // Duplicates are removed before anything else uses the rows, so that the refresh, the filters
  // and the list all start from the same set.
  const source = createListSource(query, getUniqueRows(query.data));
  usePortfolioListRefresh(source, MarginPortfolioTabs.OrdersHistory);
  const empty = useEmptyStateProps(
    { primary: 'no_order_history', secondary: 'no_order_history_bottom' },
    onEmptyStatePress,
  );
  // The empty state is handed to this hook and reaches ListShell only through the returned props.
  // The key is passed separately from them because React treats it apart from ordinary props: when
  // it changes, React mounts a new ListShell and drops the state of the old one.
  const { key, list } = useFilteredAndSortedListProps(source, 'orders_history', empty);
  return <ListShell key={key} {...list} renderRow={(order) => <HistoryOrderRow order={order} />} divided />;
}

/** Decimal places for instruments that are no longer listed. */
const FALLBACK_PRECISION = 2;

/**
 * The name from the instrument details is used as it is, while the fallback, the plain instrument
 * ID, is formatted first. An execution time of 0 or less is left out, as it isn't a usable date.
 */
function HistoryOrderRow({ order }: { order: OrderRow<PastOrder> }) {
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
