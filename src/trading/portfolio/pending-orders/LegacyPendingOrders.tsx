import { MarginPortfolioTabs } from '../../data/enumerations/portfolioTabs';
import { graphql, type GraphQLDocument } from '../../data/graphql/documents';
import { useList, usePendingOrdersUpdate } from '../../data/graphql/hooks';
import { useOrdersStatus } from '../../data/graphql/useTradingStatus';
import { ListShell } from '../lists/ListShell';
import { useEmptyState } from '../lists/useEmptyState';
import { useListReading } from '../lists/useListReading';
import { useVisibleIds } from '../lists/useVisibleIds';
import { LegacyOrder, type LegacyPendingOrder } from './LegacyOrder';
import { type PendingOrdersProps } from './PendingOrdersList';

export const pendingOrdersQuery = graphql<{ pendingOrders: LegacyPendingOrder[] | null }>(`
  query Margin_PendingOrders_PendingOrdersQuery {
    pendingOrders {
      id
      instrument {
        symbol
        name
        book {
          symbol
          displayPrecision
        }
      }
      type
      side
      price
      quantity
      expiryTime
      executionTime
      placementTime
      stopLoss
      takeProfit
      tradeValue
      marginUsed
      distanceFromCurrentPrice
      currentPrice
    }
  }
`);

/** The highest number first: ids are texts, and as such 9 would come before 100. */
export const newestFirst = <Row extends { id: string }>(orders: readonly Row[]): Row[] =>
  [...orders].sort((one, other) => Number(other.id) - Number(one.id));

/** Reads the account's pending orders, the newest first, and again what has changed of them. */
export function usePendingOrders<Row extends { id: string }>(query: GraphQLDocument<{ pendingOrders: Row[] | null }>) {
  const source = useList(query);
  const { rows, reload } = source;
  useOrdersStatus(({ submitted, modified }) => {
    if (submitted.length > 0 || modified.length > 0) void reload();
  });
  return { ...source, rows: rows && newestFirst(rows) };
}

/** The account's pending orders as the GraphQL service tells them. */
export function LegacyPendingOrders({ onEmptyStatePress, onModifyOrderPress, ...sheets }: PendingOrdersProps) {
  const source = usePendingOrders(pendingOrdersQuery);
  useListReading(source, MarginPortfolioTabs.PendingOrders);
  const { ids, setVisible } = useVisibleIds(source.rows);
  usePendingOrdersUpdate(ids, source.readings);
  return (
    <ListShell
      source={source}
      renderRow={(order, { selected, select }) => (
        <LegacyOrder
          {...sheets}
          item={order}
          buttonsVisible={selected}
          handleButtonsVisibility={select}
          onModifyPress={onModifyOrderPress}
        />
      )}
      onVisible={setVisible}
      empty={useEmptyState({ primary: 'no_pending_orders', secondary: 'no_pending_orders_bottom' }, onEmptyStatePress)}
      divided
    />
  );
}
