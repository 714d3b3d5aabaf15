/*
 * Defines the types of the trading API as text and builds the schema that the HTTP route and the
 * web socket share. It contains no resolver functions, so GraphQL reads the property with the
 * field's name from the root object or row, and calls it with the arguments and context if it is a
 * function. Names here must therefore match those in the resolvers and the rows they return. A
 * nullable field without a matching property silently becomes null. The tests also walk these
 * types, and expect every field of trades, orders, transactions and holdings to have a value in
 * some record.
 */
import { buildSchema } from 'graphql';

/**
 * The text is parsed when the module loads, so a syntax error or an unknown type name fails the
 * import. Where a field is nullable, a failure in it gives null and an error while the rest is
 * still returned. A missing non-null value, such as an `id`, removes the nearest nullable parent
 * instead. Times are `Float`, because `Int` ends at 2,147,483,647 and a time in milliseconds since
 * 1970 is larger. Enum fields accept only the listed values, so a new reason or direction has to
 * be added here before a row can return it. `Order` serves both pending and historical orders.
 */
export const graphqlSchema = buildSchema(/* GraphQL */ `
  type Query {
    instruments(symbols: [ID!]!, phrase: String, showCloseOnlySymbols: Boolean): [Instrument]
    instrumentsByAssetClass(assetClass: [String], offset: Int!, limit: Int!): [Instrument]
    instrumentsByFavourites(offset: Int!, limit: Int!): [Instrument]
    search(phrase: String!): SearchResult
    user: User
    profileStorage: ProfileStorage
    allTrades(offset: Int, pageLimit: Int): [Trade]
    trade(id: ID!): Trade
    holding(symbol: ID!): Holding
    pendingOrders: [Order]
    pendingOrder(id: ID!): Order
    historicalOrder(id: ID!): Order
    ordersHistoryV5(offset: Int!, limit: Int!): [Order]
    activities(offset: Int!, limit: Int!, lastTradeTimestamp: Float, pageLimit: Int): [Transaction]
  }

  type Mutation {
    pushToFavourites(symbol: ID!): Boolean
    removeFromFavourites(symbol: ID!): Boolean
  }

  type Subscription {
    booksUpdate(symbols: [ID!]!): [BookUpdate]
    statusUpdate: StatusUpdate
    tradesUpdate(ids: [ID!]!): [Trade]
    pendingOrdersUpdate(ids: [ID!]!): [Order]
    ticket(
      type: OrderType
      quantity: Float
      side: Side
      symbol: ID!
      price: Float
      takeProfitValue: Float
      takeProfitField: RiskManagementField
      stopLossValue: Float
      stopLossField: RiskManagementField
      unitToCurrencyField: UnitToCurrencyField
      unitToCurrencyValue: Float
    ): Ticket
  }

  enum Side {
    BUY
    SELL
  }
  enum OrderType {
    MARKET
    LIMIT
    STOP
  }
  enum TradeDirection {
    LONG
    SHORT
  }
  enum PriceMovement {
    UP
    NONE
    DOWN
  }
  enum RiskManagementField {
    PIPS
    PRICE
    PROFIT
    BALANCE
  }
  enum UnitToCurrencyField {
    UNIT
    CURRENCY
  }
  enum UnPermittedOrderTypes {
    CLOSEONLY
    CONDITIONALSHARECFDS
    CONDITIONALSHARECFDSALL
  }
  enum MarketHourType {
    MARKET_OPEN
    MARKET_CLOSE
  }
  enum TransactionReason {
    STOPLOSS
    TAKEPROFIT
    STOPOUT
    TRADECLOSED
    SPLIT
  }

  type SearchResult {
    symbols: [ID!]!
  }
  type User {
    closeOnly: Boolean
  }
  type ProfileStorage {
    favouriteInstruments: [ID!]!
  }

  type Instrument {
    symbol: ID!
    name: String
    isPriceDelayed: Boolean
    fillType: String
    currency: String
    type: String
    expirationTimeOffset: Float
    underlying: Underlying
    book: Book
  }
  type Underlying {
    assetClass: String
    sector: String
  }

  type Book {
    symbol: ID!
    displayPrecision: Int
    pipLocation: Int
    marketOpen: Boolean
    marketHours: [MarketHour]
    contractSize: Float
    minTradeSize: Float
    maxTradeSize: Float
    maxPositionSize: Float
    minStopDistance: Float
    step: Float
    tickSize: Float
    description: String
    isin: String
    swapLong: Float
    swapShort: Float
    tradeMode: String
    top: QuoteTop
    dailyPriceChanges: DailyPriceChanges
  }
  type MarketHour {
    type: MarketHourType
    timestamp: Float
  }
  type DailyPriceChanges {
    pips: Float
    percentage: Float
    dailyPriceMovement: PriceMovement
  }
  type QuoteTop {
    symbol: ID!
    bid: Float
    offer: Float
    dailyLow: Float
    dailyHigh: Float
    dailyOpen: Float
    dailyClose: Float
    last: Float
    priceMovement: PriceMovement
    spread: Float
  }
  type BookUpdate {
    symbol: ID!
    bid: Float
    offer: Float
    dailyLow: Float
    dailyHigh: Float
    dailyOpen: Float
    dailyClose: Float
    last: Float
    marketOpen: Boolean
  }

  type Trade {
    id: ID!
    instrument: Instrument
    direction: TradeDirection
    price: Float
    currentPrice: Float
    quantity: Float
    profitLoss: Float
    profitLossPips: Float
    profitLossPercentage: Float
    takeProfit: Float
    stopLoss: Float
    marginUsed: Float
    tradeValue: Float
    unPermittedOrderTypes: [UnPermittedOrderTypes]
  }
  type Holding {
    id: ID!
    tradeId: ID
    quantity: Float
    totalValue: Float
    reservedAssets: Float
  }

  type Order {
    id: ID!
    instrument: Instrument
    type: OrderType
    side: Side
    price: Float
    quantity: Float
    expiryTime: Float
    executionTime: Float
    placementTime: Float
    stopLoss: Float
    takeProfit: Float
    tradeValue: Float
    marginUsed: Float
    distanceFromCurrentPrice: Float
    currentPrice: Float
    displayPrecision: Int
    status: String
    finalPrice: Float
    commission: Float
    transactions: [Transaction]
    instrumentSymbol: String
    instrumentName: String
    direction: TradeDirection
    closePrice: Float
    time: Float
    creationTime: Float
  }

  type Transaction {
    id: ID!
    quantity: Float
    executionTime: Float
    commission: Float
    closePrice: Float
    time: Float
    refID: String
    instrumentName: String
    instrumentSymbol: String
    units: Float
    type: String
    amount: Float
    labelType: String
    reason: TransactionReason
    price: Float
    takeProfit: Float
    stopLoss: Float
  }

  type StatusUpdate {
    orders: OrdersStatus
    trades: TradesStatus
    transactions: TransactionsStatus
    activeTrades: [ID!]!
    activeHoldings: [ID!]!
  }
  type OrdersStatus {
    submitted: [ID!]!
    cancelled: [ID!]!
    modified: [ID!]!
  }
  type TradesStatus {
    opened: [ID!]!
    closed: [ID!]!
    modified: [ID!]!
  }
  type TransactionsStatus {
    added: [ID!]!
    deleted: [ID!]!
  }

  type Ticket {
    marginRequired: Float
    tradeValue: Float
    onePipValue: Float
    estimatedFees: Float
    estimatedProceeds: Float
    estimatedTotal: Float
    minTradeSize: Float
    unPermittedOrderTypes: [UnPermittedOrderTypes]
    instrument: Instrument
    orderQuantityField: TicketField
    pendingOrderPriceField: TicketField
    unitToCurrencyUnitField: TicketField
    unitToCurrencyCurrencyField: TicketField
    takeProfitPipsField: TicketField
    takeProfitPriceField: TicketField
    takeProfitProfitField: TicketField
    takeProfitBalanceField: TicketField
    stopLossPipsField: TicketField
    stopLossPriceField: TicketField
    stopLossProfitField: TicketField
    stopLossBalanceField: TicketField
  }
  type TicketField {
    value: Float
    valid: Boolean
    errorMessage: String
    allowedValue: Float
    allowedRange: AllowedRange
  }
  type AllowedRange {
    min: Float
    max: Float
  }
`);
