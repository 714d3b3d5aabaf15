/*
 * Combines two gateway queries, one for the past order and one for its closed transactions, into
 * the properties of `PastOrderDetails`. They load independently, so either part can be there
 * before the other, and a failure of one is enough to report an error.
 */
import { multiplyDecimals } from '../../data/calculations/decimal';
import { TradeDirectionToPembloSide } from '../../data/enumerations/trading';
import { type PastOrderOrId, usePastOrderQuery } from '../../data/portfolio/usePortfolioOrders';
import { useOrderClosedTransactionsQuery } from '../../data/portfolio/transactions';
import { type SheetProps } from '../../screen-kit/sheets/openSheet';
import { PastOrderDetails } from './PastOrderDetails';

/** Sheet with a past order and its fills, with data from the gateway. */
export function OrderHistoryDetailsModalDrawerContent({
  order: row,
  onModalClose,
}: SheetProps & { order: PastOrderOrId }) {
  // This record has a single price, which serves as the requested and the execution price and for
  // the cash amount: 2 coins at 150 give 300.
  const { data: order, isError, refetch } = usePastOrderQuery(row);
  const fills = useOrderClosedTransactionsQuery(row.id);
  const coin = order?.instrumentDetails;
  // Falls back to the instrument's identifier if the order has no instrument details.
  const name = coin?.name ?? order?.instrument ?? '';
  return (
    <PastOrderDetails
      order={
        order && {
          id: order.id,
          instrumentName: name,
          cryptoSymbol: name,
          orderType: order.type,
          side: TradeDirectionToPembloSide[order.direction],
          status: order.status,
          cryptoQuantity: order.quantity,
          currencyQuantity: multiplyDecimals(order.quantity, order.price),
          price: order.price,
          requestedPrice: order.price,
          executionPrice: order.price,
          quoteCurrency: coin?.profitCurrency,
          creationDate: order.creationTime,
          executionDate: order.executionTime,
        }
      }
      fills={fills.data?.map((fill) => ({ ...fill, executionTime: fill.creationTime }))}
      hasFailed={isError || fills.isError}
      onRetry={() => {
        // Repeats only what failed, so the part that has loaded isn't requested again.
        if (isError) void refetch();
        if (fills.isError) void fills.refetch();
      }}
      onModalClose={onModalClose}
    />
  );
}
