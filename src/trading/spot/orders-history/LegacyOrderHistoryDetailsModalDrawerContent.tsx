/*
 * Loads one past order by its id from the GraphQL service and reshapes it for `PastOrderDetails`.
 * The service's enumerations for type, side and status are converted on the way, and most of the
 * other values are only renamed. Order and fills arrive in the same response, so a single refetch
 * renews both. A retry that fails is swallowed in `onRetry`, which keeps it from becoming an
 * unhandled rejection.
 */
import { multiplyDecimals } from '../../data/calculations/decimal';
import {
  type OrderStatus,
  OrderStatusToPembloOrderStatus,
  type OrderType,
  OrderTypeToPembloOrderType,
  type Side,
  SideToPembloSide,
} from '../../data/enumerations/conversions';
import { graphql } from '../../data/graphql/documents';
import { useQuery } from '../../data/graphql/hooks';
import { useLoader } from '../../data/loader/loaders';
import { type PastOrderOrId } from '../../data/portfolio/usePortfolioOrders';
import { type SheetProps } from '../../screen-kit/sheets/openSheet';
import { PastOrderDetails } from './PastOrderDetails';

/**
 * `closePrice` is handed on as the fill's price. It and `commission` turn from null into
 * undefined, whereas `executionTime` keeps its null.
 */
type Fill = {
  id: string;
  quantity: number;
  executionTime: number | null;
  commission: number | null;
  closePrice: number | null;
};

/**
 * `price` is shown as the requested price and `finalPrice` as the execution price. The cash amount
 * is the quantity times `finalPrice`: 2 coins at 150 give 300, and an order without a final price
 * gives 0.
 */
type HistoricalOrder = {
  id: string;
  type: OrderType;
  price: number;
  side: Side;
  /** Execution price. */
  finalPrice: number | null;
  placementTime: number | null;
  executionTime: number | null;
  status: OrderStatus;
  quantity: number;
  instrument: { name: string; symbol: string; currency: string };
  transactions: Fill[] | null;
};

/**
 * The result type is written by hand beside the query text, so a field that the sheet needs must
 * be added to both.
 */
export const historicalOrderQuery = graphql<{ historicalOrder: HistoricalOrder | null }, { id: string }>(`
  query Spot_OrderHistoryDetails_HistoricalOrderQuery($id: ID!) {
    historicalOrder(id: $id) {
      id
      type
      price
      side
      finalPrice
      placementTime
      executionTime
      takeProfit
      stopLoss
      status
      quantity
      instrument {
        name
        symbol
        currency
      }
      transactions {
        id
        quantity
        executionTime
        commission
        closePrice
      }
    }
  }
`);

/** Sheet with a past order and its fills, with data from the GraphQL service. */
export function LegacyOrderHistoryDetailsModalDrawerContent({
  order: { id },
  onModalClose,
}: SheetProps & { order: PastOrderOrId }) {
  const { data, loading, refetch } = useQuery(historicalOrderQuery, { variables: { id } });
  useLoader(loading);
  // Undefined until data has arrived, and null if the service returns no order. In both cases, the
  // details get neither an order nor fills.
  const order = data?.historicalOrder;
  return (
    <PastOrderDetails
      order={
        order
          ? {
              id,
              instrumentName: order.instrument.name,
              cryptoSymbol: order.instrument.name,
              orderType: OrderTypeToPembloOrderType[order.type],
              side: SideToPembloSide[order.side],
              status: OrderStatusToPembloOrderStatus[order.status],
              cryptoQuantity: order.quantity,
              currencyQuantity: multiplyDecimals(order.quantity, order.finalPrice ?? 0),
              price: order.price,
              requestedPrice: order.price,
              executionPrice: order.finalPrice ?? undefined,
              quoteCurrency: order.instrument.currency,
              creationDate: order.placementTime,
              executionDate: order.executionTime,
            }
          : undefined
      }
      fills={order?.transactions?.map(({ closePrice, commission, ...fill }) => ({
        ...fill,
        price: closePrice ?? undefined,
        commission: commission ?? undefined,
      }))}
      hasFailed={!loading}
      onRetry={() => void refetch().catch(() => undefined)}
      onModalClose={onModalClose}
    />
  );
}
