/*
 * Loads open trades page by page from GraphQL and lists them as rows that reveal their buttons
 * when selected. Notices about opened, closed and modified trades lead to either a full reload or
 * a request for just the newest rows. The component adds the portfolio's refresh handling and
 * passes the ids of the visible rows to the trade updates. The query is a parameter of the hook,
 * so the same loading works for other row types that have an id.
 */
import { MarginPortfolioTabs } from '../../data/enumerations/portfolioTabs';
import { graphql, type GraphQLDocument } from '../../data/graphql/documents';
import { useGraphQLList, useTradesUpdate } from '../../data/graphql/hooks';
import { useTradesStatus } from '../../data/graphql/useTradingStatus';
import { PAGINATION_LIMIT } from '../../data/queryCache/pages';
import { ListShell } from '../lists/ListShell';
import { useEmptyStateProps } from '../lists/useEmptyStateProps';
import { usePortfolioListRefresh } from '../lists/usePortfolioListRefresh';
import { useVisibleRowIds } from '../lists/useVisibleRowIds';
import { type LegacyOpenTrade, LegacyTrade } from './LegacyTrade';
import { type OpenTradesProps } from './OpenTradesList';

/**
 * The result type is stated by hand and isn't checked against the query text. A field that is
 * removed here but kept in LegacyOpenTrade would still compile and be undefined at runtime.
 */
export const allTradesQuery = graphql<{ allTrades: LegacyOpenTrade[] | null }, PageVariables>(`
  query Margin_OpenTrades_AllTradesQuery($offset: Int, $pageLimit: Int) {
    allTrades(offset: $offset, pageLimit: $pageLimit) {
      id
      price
      currentPrice
      quantity
      direction
      profitLoss
      profitLossPips
      profitLossPercentage
      takeProfit
      stopLoss
      instrument {
        symbol
        name
        fillType
        book {
          symbol
          marketOpen
          displayPrecision
        }
      }
    }
  }
`);

type PageVariables = { offset: number; pageLimit: number };

/** Loads the account's open trades and updates the list when they change. */
export function useLegacyOpenTrades<Row extends { id: string }>(
  query: GraphQLDocument<{ allTrades: Row[] | null }, PageVariables>,
) {
  const source = useGraphQLList(query, {
    variables: { offset: 0, pageLimit: PAGINATION_LIMIT },
    // The offset is the number of rows loaded so far: with 40 rows, the next page starts at offset
    // 40.
    nextPage: (rows) => ({ offset: rows.length }),
  });
  // Until the first page arrives, rows is empty, so a closed trade can't count as a possible gap.
  const { rows = [], reload, loadNewest } = source;
  useTradesStatus(({ opened, closed, modified }) => {
    // When a trade is closed, the following trades move up, so a page that is being loaded at the same time may skip
    // one.
    const mayHaveGap = closed.length > 0 && rows.length >= PAGINATION_LIMIT;
    // The reload is checked first, so an update with both modified and opened trades doesn't also
    // call loadNewest. If 3 trades were opened and nothing else happened, only 3 rows are
    // requested.
    if (modified.length > 0 || mayHaveGap) void reload();
    else if (opened.length > 0) void loadNewest({ pageLimit: opened.length });
  });
  return source;
}

/** Open trades of the account, with data from the GraphQL service. */
export function LegacyOpenTrades({ onEmptyStatePress, onModifyTradePress, onReduceTradePress }: OpenTradesProps) {
  const source = useLegacyOpenTrades(allTradesQuery);
  usePortfolioListRefresh(source, MarginPortfolioTabs.OpenTrades);
  const { ids, setVisible } = useVisibleRowIds(source.rows);
  useTradesUpdate(ids, source.fetchCount);
  return (
    <ListShell
      source={source}
      renderRow={(trade, { selected, select }) => (
        <LegacyTrade
          item={trade}
          buttonsVisible={selected}
          handleButtonsVisibility={select}
          onModifyPress={onModifyTradePress}
          onReducePress={onReduceTradePress}
        />
      )}
      onVisibleRowsChange={setVisible}
      empty={useEmptyStateProps(
        { primary: 'no_open_positions', secondary: 'no_open_positions_bottom' },
        onEmptyStatePress,
      )}
      rowHeight={145}
      divided
    />
  );
}
