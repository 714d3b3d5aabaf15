/*
 * Holds the GraphQL documents that supply an order ticket: a subscription that judges the order as
 * typed, a query for the instrument's details and one for the user's restrictions. The
 * subscription and the instrument query insert the same price fragments, so both deliver a `book`
 * with the same price fields.
 */
import { type FillType } from '../../data/enumerations/trading';
import { graphql } from '../../data/graphql/documents';
import { type TicketBook, type TicketDocument } from '../../data/graphql/Ticket';

/**
 * Inserted as plain text into two documents. A field added or removed here changes both, and the
 * type of `book` has to follow.
 */
const top = 'top { symbol bid dailyHigh offer dailyLow spread }';
const dailyPriceChanges = 'dailyPriceChanges { pips percentage dailyPriceMovement }';

/**
 * Validates an order while the user types, and calculates its take profit and stop loss. The service sends an update
 * when a change in the market affects the result.
 */
export const ticketSubscription: TicketDocument = graphql(`
  subscription Margin_Ticket_TicketSubscription(
    $type: OrderType
    $quantity: Float
    $side: Side
    $symbol: ID!
    $price: Float
    $takeProfitValue: Float
    $takeProfitField: RiskManagementField
    $stopLossValue: Float
    $stopLossField: RiskManagementField
  ) {
    ticket(
      type: $type
      quantity: $quantity
      side: $side
      symbol: $symbol
      price: $price
      takeProfitValue: $takeProfitValue
      takeProfitField: $takeProfitField
      stopLossValue: $stopLossValue
      stopLossField: $stopLossField
    ) {
      marginRequired
      tradeValue
      onePipValue
      orderQuantityField { errorMessage valid allowedRange { min max } allowedValue }
      unPermittedOrderTypes
      pendingOrderPriceField { errorMessage valid allowedValue }
      takeProfitPipsField { value }
      takeProfitPriceField { value valid errorMessage allowedValue }
      takeProfitProfitField { value valid errorMessage }
      takeProfitBalanceField { value valid errorMessage }
      stopLossPipsField { value }
      stopLossPriceField { value valid errorMessage allowedValue }
      stopLossProfitField { value valid errorMessage }
      stopLossBalanceField { value valid errorMessage }
      instrument { symbol name book { marketOpen displayPrecision symbol ${top} ${dailyPriceChanges} } }
    }
  }
`);

/**
 * Written by hand to match the selection in `instrumentsQuery`. The compiler can't compare it with
 * the query text, so the two must be changed together.
 */
export type TicketInstrumentRow = {
  symbol: string;
  name: string;
  isPriceDelayed: boolean;
  fillType: FillType;
  /** In milliseconds. */
  expirationTimeOffset: number | null;
  book: TicketBook & { minTradeSize: number; pipLocation: number };
};

/**
 * Asks for a single symbol but receives a list, which may also be null. Callers have to pick the
 * entry themselves and cope with there being none.
 */
export const instrumentsQuery = graphql<{ instruments: TicketInstrumentRow[] | null }, { symbol: string }>(`
  query Margin_Ticket_InstrumentsQuery($symbol: ID!) {
    instruments(symbols: [$symbol]) {
      symbol
      name
      isPriceDelayed
      fillType
      expirationTimeOffset
      book { minTradeSize displayPrecision symbol pipLocation ${top} ${dailyPriceChanges} }
    }
  }
`);

/**
 * `user` can be null, so a missing user must be told apart from `closeOnly: false`.
 */
export const userQuery = graphql<{ user: { closeOnly: boolean } | null }>(`
  query Margin_Ticket_UserQuery {
    user {
      closeOnly
    }
  }
`);
