import { type FillType } from '../../data/enumerations/trading';
import { graphql } from '../../data/graphql/documents';
import { type TicketBook, type TicketDocument } from '../../data/graphql/Ticket';

const top = 'top { symbol bid dailyHigh offer dailyLow }';

const ticketFields = `
      marginRequired
      tradeValue
      onePipValue
      estimatedFees
      estimatedProceeds
      estimatedTotal
      minTradeSize
      orderQuantityField { errorMessage valid allowedRange { min max } }
      unitToCurrencyUnitField { errorMessage valid value allowedRange { min max } allowedValue }
      unitToCurrencyCurrencyField { errorMessage valid value allowedValue }
      pendingOrderPriceField { value errorMessage valid allowedValue }
      takeProfitPipsField { value }
      takeProfitPriceField { value valid errorMessage allowedValue }
      takeProfitProfitField { value valid errorMessage }
      takeProfitBalanceField { value valid errorMessage }
      stopLossPipsField { value }
      stopLossPriceField { value valid errorMessage allowedValue }
      stopLossProfitField { value valid errorMessage }
      stopLossBalanceField { value valid errorMessage }
      instrument {
        symbol
        name
        book { marketOpen displayPrecision symbol ${top} dailyPriceChanges { pips percentage dailyPriceMovement } }
      }
`;

/**
 * Creates a GraphQL subscription that calculates a spot order while the user is typing, and again for each new price.
 */
export const createTicketSubscription = (operation: string, fields = ticketFields): TicketDocument =>
  graphql(`
  subscription ${operation}(
    $type: OrderType
    $quantity: Float
    $side: Side
    $symbol: ID!
    $price: Float
    $takeProfitValue: Float
    $takeProfitField: RiskManagementField
    $stopLossValue: Float
    $stopLossField: RiskManagementField
    $unitToCurrencyField: UnitToCurrencyField
    $unitToCurrencyValue: Float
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
      unitToCurrencyField: $unitToCurrencyField
      unitToCurrencyValue: $unitToCurrencyValue
    ) {
      ${fields}
    }
  }
`);

export const ticketSubscription = createTicketSubscription('Spot_Ticket_TicketSubscription');
export const modifyOrderSubscription = createTicketSubscription('Spot_ModifyOrder_TicketSubscription');

export type SpotInstrumentRow = {
  symbol: string;
  name: string;
  fillType: FillType;
  /** In milliseconds. */
  expirationTimeOffset: number | null;
  book: TicketBook & { minTradeSize: number };
};

export const instrumentsQuery = graphql<
  { instruments: SpotInstrumentRow[] | null },
  { symbol: string; showCloseOnlySymbols: boolean }
>(`
  query Spot_Ticket_InstrumentsQuery($symbol: ID!, $showCloseOnlySymbols: Boolean) {
    instruments(symbols: [$symbol], showCloseOnlySymbols: $showCloseOnlySymbols) {
      symbol
      name
      fillType
      expirationTimeOffset
      book { minTradeSize displayPrecision symbol ${top} dailyPriceChanges { pips percentage dailyPriceMovement } }
    }
  }
`);

export const userQuery = graphql<{ user: { closeOnly: boolean } | null }>(`
  query Spot_Ticket_UserQuery {
    user {
      closeOnly
    }
  }
`);
