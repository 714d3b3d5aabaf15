/*
 * Lists the holdings from GraphQL trades that `useLegacyOpenTrades` loads with `allTradesQuery`.
 * The list reports which rows are visible, and the ids of those rows go to the trade updates.
 * Values come from the trades as they are, so a row only reshapes them for `HoldingRow` and
 * calculates nothing.
 */
import { type TradeDirection } from '../../data/enumerations/trading';
import { getInstrumentName } from '../../data/formatting/names';
import { graphql } from '../../data/graphql/documents';
import { useTradesUpdate } from '../../data/graphql/hooks';
import { useLoader } from '../../data/loader/loaders';
import { ListShell } from '../../portfolio/lists/ListShell';
import { useEmptyStateProps } from '../../portfolio/lists/useEmptyStateProps';
import { useVisibleRowIds } from '../../portfolio/lists/useVisibleRowIds';
import { useLegacyOpenTrades } from '../../portfolio/open-trades/LegacyOpenTrades';
import { CashListHeader } from '../lists/CashListHeader';
import { HoldingRow } from './HoldingRow';
import { type HoldingsProps } from './Holdings';

type LegacyHolding = {
  id: string;
  direction: TradeDirection;
  quantity: number;
  /** In the account's currency, like the profit. */
  tradeValue: number | null;
  profitLoss: number | null;
  profitLossPercentage: number | null;
  takeProfit: number | null;
  stopLoss: number | null;
  unPermittedOrderTypes: string[] | null;
  instrument: { name: string; symbol: string; book: { symbol: string; marketOpen: boolean } } | null;
};

/**
 * TypeScript doesn't compare the query text with `LegacyHolding`. A field that is in the type but
 * not selected here would compile and be undefined at runtime, so change both together.
 */
export const allTradesQuery = graphql<{ allTrades: LegacyHolding[] | null }, { offset: number; pageLimit: number }>(`
  query Spot_Holdings_AllTradesQuery($offset: Int!, $pageLimit: Int!) {
    allTrades(offset: $offset, pageLimit: $pageLimit) {
      id
      direction
      quantity
      tradeValue
      profitLoss
      profitLossPercentage
      takeProfit
      unPermittedOrderTypes
      stopLoss
      instrument {
        name
        symbol
        book {
          symbol
          marketOpen
        }
      }
    }
  }
`);

/** Coins that the account holds, with data from the GraphQL service. */
export function LegacyHoldings({ onEmptyStatePress, ...actions }: HoldingsProps) {
  const source = useLegacyOpenTrades(allTradesQuery);
  useLoader(source.loading);
  // `setVisible` goes to the list below and `ids` to the update hook, which connects scrolling
  // with the trades that get updates.
  const { ids, setVisible } = useVisibleRowIds(source.rows);
  useTradesUpdate(ids, source.fetchCount);
  // The row props use undefined for a missing value where GraphQL sends null. `??` keeps a profit
  // of 0 as 0, while `||` would drop it. A trade without an instrument counts as having a closed
  // market.
  return (
    <ListShell
      source={source}
      empty={useEmptyStateProps({ primary: 'no_holdings', secondary: 'no_holdings_bottom' }, onEmptyStatePress)}
      header={source.rows?.length ? <CashListHeader /> : undefined}
      renderRow={({ instrument, ...holding }, { selected, select }) => (
        <HoldingRow
          {...actions}
          holding={{
            ...holding,
            symbol: instrument?.symbol ?? '',
            name: getInstrumentName(instrument),
            unPermittedOrderTypes: holding.unPermittedOrderTypes ?? undefined,
          }}
          holdingValues={{
            value: holding.tradeValue ?? undefined,
            profitLoss: holding.profitLoss ?? undefined,
            profitLossPercentage: holding.profitLossPercentage ?? undefined,
          }}
          isMarketOpen={Boolean(instrument?.book.marketOpen)}
          isSelected={selected}
          onSelect={select}
        />
      )}
      onVisibleRowsChange={setVisible}
      divided
    />
  );
}
