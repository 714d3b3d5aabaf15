import { Box, OrderStatus, OrderType } from '~/design-system';
import { HistoryCryptoOrderSummary } from '../../components/order-summary/HistoryCryptoOrderSummary';
import { CardButton } from '../../components/summary-card/CardButton';
import { useAccount } from '../../data/account/AccountProvider';
import { TradeDirectionToPembloSide } from '../../data/enumerations/trading';
import { formatLongName } from '../../data/formatting/names';
import { useLoader } from '../../data/loader/loaders';
import { type PortfolioOrderRow } from '../../data/portfolio/records';
import { usePortfolioHistoryQuery } from '../../data/portfolio/usePortfolioOrders';
import { rowsOf } from '../../data/portfolio/useRowPages';
import { ListShell } from '../../portfolio/lists/ListShell';
import { listSource } from '../../portfolio/lists/ListSource';
import { useEmptyState } from '../../portfolio/lists/useEmptyState';

/** A past order whose details can be seen; of some only the id is known. */
export type PastOrderRow = Pick<PortfolioOrderRow, 'id'> & Partial<PortfolioOrderRow>;

export type OrdersHistoryProps = { onEmptyStatePress: () => void; onOrderPress: (order: PastOrderRow) => void };

const executed: OrderStatus[] = [OrderStatus.FILLED, OrderStatus.PARTIALLY_FILLED];
/** Only what was executed has fills to show. */
export const hasDetails = (status: OrderStatus) => executed.includes(status);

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
  const { currency = '' } = useAccount();
  const { instrument, instrumentDetails: coin, executionTime } = order;
  const isExpandable = hasDetails(order.status);
  return (
    <Box margin={[2]}>
      <CardButton onPress={isExpandable ? onPress : undefined}>
        <HistoryCryptoOrderSummary
          id={order.id}
          price={order.price}
          executionPrice={order.price || undefined}
          creationDate={order.creationTime}
          executionDate={executionTime && executionTime > 0 ? executionTime : undefined}
          expiryDate={order.expiryTime}
          currency={currency}
          status={order.status}
          side={TradeDirectionToPembloSide[order.direction]}
          instrumentName={coin?.name ?? formatLongName(instrument)}
          cryptoSymbol={coin?.id ?? instrument}
          cryptoQuantity={order.quantity}
          orderType={order.type ?? OrderType.Market}
          precision={coin?.displayPrecision || FALLBACK_PRECISION}
          stopLossPrice={order.stopLoss}
          takeProfitPrice={order.takeProfit}
          isExpandable={isExpandable}
        />
      </CardButton>
    </Box>
  );
}
