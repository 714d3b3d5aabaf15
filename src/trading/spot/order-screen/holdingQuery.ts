/*
 * Pairs the GraphQL request for one coin's holding, looked up by symbol, with the row type that
 * its result is read as.
 */
import { graphql } from '../../data/graphql/documents';

export type SpotHoldingRow = { id: string; quantity: number; totalValue: number; reservedAssets: number };

/** Query for the account's holding of a coin. */
export const holdingQuery = graphql<{ holding: SpotHoldingRow | null }, { symbol: string }>(`
  query Spot_Ticket_HoldingQuery($symbol: ID!) {
    holding(symbol: $symbol) {
      id
      tradeId
      quantity
      totalValue
      reservedAssets
    }
  }
`);
