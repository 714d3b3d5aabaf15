/*
 * Loads all pending orders with one query that has no paging, and keeps them up to date in two
 * ways. Submitted or modified orders reload the whole list, while usePendingOrdersUpdate works
 * with the IDs of the rows on screen. Those IDs follow a loop: ListShell reports its visible rows
 * to setVisible, and useVisibleRowIds returns the matching ids. The list and this loop both use
 * the sorted rows from useLegacyPendingOrders.
 */
import { MarginPortfolioTabs } from '../../data/enumerations/portfolioTabs';
import { graphql, type GraphQLDocument } from '../../data/graphql/documents';
import { useGraphQLList, usePendingOrdersUpdate } from '../../data/graphql/hooks';
import { useOrdersStatus } from '../../data/graphql/useTradingStatus';
import { ListShell } from '../lists/ListShell';
import { useEmptyStateProps } from '../lists/useEmptyStateProps';
import { usePortfolioListRefresh } from '../lists/usePortfolioListRefresh';
import { useVisibleRowIds } from '../lists/useVisibleRowIds';
import { LegacyOrder, type LegacyPendingOrder } from './LegacyOrder';
import { type PendingOrdersProps } from './PendingOrdersList';

/**
 * Selects more fields than LegacyPendingOrder declares, such as marginUsed. A row can't read these
 * until they are added to the type.
 */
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

/** Sorts by ID, highest first. IDs have to be compared as numbers, because as strings, "9" is greater than "100". */
export const sortNewestFirst = <Row extends { id: string }>(orders: readonly Row[]): Row[] =>
  [...orders].sort((a, b) => Number(b.id) - Number(a.id));

/** Loads the account's pending orders, newest first, and reloads them when they change. */
export function useLegacyPendingOrders<Row extends { id: string }>(
  query: GraphQLDocument<{ pendingOrders: Row[] | null }>,
) {
  const source = useGraphQLList(query);
  const { rows, reload } = source;
  useOrdersStatus(({ submitted, modified }) => {
    // One entry in either list is enough to load everything again, and an update with both lists
    // empty is ignored.
    if (submitted.length > 0 || modified.length > 0) void reload();
  });
  // Only the rows are replaced, and the other fields of the source stay as they are. Rows that
  // haven't loaded stay missing instead of turning into an empty list, which would look like an
  // account without orders. Orders 9, 100 and 20 come out as 100, 20, 9.
  return { ...source, rows: rows && sortNewestFirst(rows) };
}

/** Pending orders of the account, with data from the GraphQL service. */
export function LegacyPendingOrders({ onEmptyStatePress, onModifyOrderPress, ...sheets }: PendingOrdersProps) {
  const source = useLegacyPendingOrders(pendingOrdersQuery);
  usePortfolioListRefresh(source, MarginPortfolioTabs.PendingOrders);
  // Needs the sorted rows, because they are what the list displays and reports as visible.
  const { ids, setVisible } = useVisibleRowIds(source.rows);
  usePendingOrdersUpdate(ids, source.fetchCount);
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
      onVisibleRowsChange={setVisible}
      empty={useEmptyStateProps(
        { primary: 'no_pending_orders', secondary: 'no_pending_orders_bottom' },
        onEmptyStatePress,
      )}
      divided
    />
  );
}
