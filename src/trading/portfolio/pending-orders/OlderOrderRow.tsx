/*
 * Draws an order card and, while the order is selected, the action buttons below it. The order
 * object feeds both the card and the buttons, while the prices go to the card alone. The row has
 * no state of its own: pressing the card calls the toggle from the parent, and the buttons call
 * the same toggle before the modify screen opens, which deselects the order.
 */
import { Box, ChevronDirection, QuantityUnit } from '~/design-system';
import { OrderSummary, type OrderSummaryProps } from '../../components/order-summary/OrderSummary';
import { formatLongName } from '../../data/formatting/names';
import { type PendingOrderRowProps } from './Order';
import { type CancelOrderConfig, OrderActionButtons } from './OrderActionButtons';

/**
 * Picked from the card's own props, so that the object can be spread into the card and type
 * changes there are checked here.
 */
type OrderPrices = Pick<
  OrderSummaryProps,
  'entryPrice' | 'currentPrice' | 'distance' | 'precision' | 'takeProfitPrice' | 'stopLossPrice' | 'expiryDate'
>;
/**
 * The item is left out because its shape depends on the service. Callers convert it to the order
 * and prices objects.
 */
type Props = Omit<PendingOrderRowProps, 'item'> & { order: CancelOrderConfig; prices: OrderPrices };

/** Row for a pending order in the older design. Works with data from the gateway and the GraphQL service. */
export const OlderOrderRow = ({ order, prices, buttonsVisible, handleButtonsVisibility, ...actions }: Props) => (
  <Box margin={[2]}>
    <OrderSummary
      {...prices}
      id={order.id}
      instrumentName={formatLongName(order.name)}
      symbol={order.symbol}
      side={order.side}
      orderType={order.type}
      quantity={{ type: QuantityUnit.Lots, value: order.quantity }}
      hideTrailingStopPrice
      chevronDirection={buttonsVisible ? ChevronDirection.Up : ChevronDirection.Down}
      onOrderPress={handleButtonsVisibility}
    />
    {buttonsVisible && <OrderActionButtons {...actions} order={order} onBeforeNavigate={handleButtonsVisibility} />}
  </Box>
);
