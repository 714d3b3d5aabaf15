/*
 * Pages through past orders from the GraphQL service and shows each one as a HistoryOrderSummary.
 * The query, the paging rule and the reload after closed trades sit in useLegacyOrdersHistory,
 * which is generic over the row so that a query with other fields can use it too. The component
 * passes the resulting source to the refresh hook of its tab and to ListShell. Each row then
 * converts the service's enumerations and null values to the form that the summary takes.
 */
import { Box, QuantityUnit } from '~/design-system';
import { HistoryOrderSummary } from '../../components/order-summary/HistoryOrderSummary';
import {
  type OrderStatus,
  OrderStatusToPembloOrderStatus,
  type OrderType,
  OrderTypeToPembloOrderType,
} from '../../data/enumerations/conversions';
import { MarginPortfolioTabs } from '../../data/enumerations/portfolioTabs';
import { type TradeDirection, TradeDirectionToPembloSide } from '../../data/enumerations/trading';
import { formatLongName } from '../../data/formatting/names';
import { graphql, type GraphQLDocument } from '../../data/graphql/documents';
import { useGraphQLList } from '../../data/graphql/hooks';
import { useTradesStatus } from '../../data/graphql/useTradingStatus';
import { PAGINATION_LIMIT } from '../../data/queryCache/pages';
import { ListShell } from '../lists/ListShell';
import { type PortfolioListProps } from '../lists/PortfolioListProps';
import { useEmptyStateProps } from '../lists/useEmptyStateProps';
import { usePortfolioListRefresh } from '../lists/usePortfolioListRefresh';

/**
 * Fields that can be null are converted to undefined by the row component before they reach the
 * summary. The query also selects time, which can't be read through this type unless it is
 * declared here.
 */
type LegacyHistoryOrder = {
  id: string;
  instrumentSymbol: string;
  instrumentName: string;
  type: OrderType;
  direction: TradeDirection;
  price: number;
  /** Execution price. */
  closePrice: number | null;
  quantity: number;
  creationTime: number | null;
  executionTime: number | null;
  expiryTime: number | null;
  stopLoss: number | null;
  takeProfit: number | null;
  displayPrecision: number;
  status: OrderStatus;
};

/**
 * The offset counts rows, not pages.
 */
type PageVariables = { offset: number; limit: number };

/**
 * The row type is stated by hand next to the query text, and TypeScript doesn't compare the two. A
 * field that is added to or removed from one has to be changed in the other as well.
 */
export const ordersHistoryQuery = graphql<{ ordersHistoryV5: LegacyHistoryOrder[] | null }, PageVariables>(`
  query Margin_OrdersHistory_OrdersHistoryV5Query($offset: Int!, $limit: Int!) {
    ordersHistoryV5(offset: $offset, limit: $limit) {
      id
      instrumentSymbol
      instrumentName
      type
      direction
      price
      closePrice
      quantity
      time
      creationTime
      executionTime
      expiryTime
      stopLoss
      takeProfit
      displayPrecision
      status
    }
  }
`);

/** Loads past orders, and reloads them when a trade is closed. */
export function useLegacyOrdersHistory<Row extends { id: string }>(
  query: GraphQLDocument<{ ordersHistoryV5: Row[] | null }, PageVariables>,
) {
  const source = useGraphQLList(query, {
    variables: { offset: 0, limit: PAGINATION_LIMIT },
    // The next page starts after the rows loaded so far: with 40 rows loaded, the next offset is
    // 40. Only the offset changes between pages, so the limit isn't returned here.
    nextPage: (rows) => ({ offset: rows.length }),
  });
  useTradesStatus(({ closed }) => {
    // An update that contains no closed trades causes no request. The callback doesn't wait for
    // the reload to finish.
    if (closed.length > 0) void source.reload();
  });
  return source;
}

/** Past orders, with data from the GraphQL service. */
export function LegacyOrdersHistory({ onEmptyStatePress }: PortfolioListProps) {
  const source = useLegacyOrdersHistory(ordersHistoryQuery);
  // Gets the same source object as the list below, so that both work with one set of rows.
  usePortfolioListRefresh(source, MarginPortfolioTabs.OrdersHistory);
  return (
    <ListShell
      source={source}
      renderRow={(order) => <LegacyHistoryOrderRow order={order} />}
      divided
      empty={useEmptyStateProps(
        { primary: 'no_order_history', secondary: 'no_order_history_bottom' },
        onEmptyStatePress,
      )}
    />
  );
}

/**
 * Most optional values are converted with ??, which replaces null but keeps 0. The execution time
 * has a stricter check: null, 0 and negative numbers all become undefined, so an order with an
 * execution time of 0 is shown without an execution date.
 */
const LegacyHistoryOrderRow = ({ order }: { order: LegacyHistoryOrder }) => (
  <Box margin={[2]}>
    <HistoryOrderSummary
      id={order.id}
      price={order.price}
      executionPrice={order.closePrice ?? undefined}
      creationDate={order.creationTime ?? undefined}
      executionDate={order.executionTime && order.executionTime > 0 ? order.executionTime : undefined}
      expiryDate={order.expiryTime ?? undefined}
      status={OrderStatusToPembloOrderStatus[order.status]}
      side={TradeDirectionToPembloSide[order.direction]}
      orderType={OrderTypeToPembloOrderType[order.type]}
      instrumentName={formatLongName(order.instrumentName)}
      symbol={order.instrumentSymbol}
      quantity={{ type: QuantityUnit.Lots, value: order.quantity }}
      precision={order.displayPrecision}
      stopLossPrice={order.stopLoss ?? undefined}
      takeProfitPrice={order.takeProfit ?? undefined}
    />
  </Box>
);
