/**
 * Paths, codes and response types of the trading engine's API. All other code uses these names instead of the raw
 * values.
 */

export const enginePaths = {
  summary: '/v3/accounts/:accountID/summary',
  transactions: '/v3/accounts/:accountID/transactions/sinceid',
  instruments: '/v3/accounts/:accountID/instruments',
  instrumentInfo: '/v3/accounts/:accountID/instruments/:instrument/extendedInfo',
  accounts: '/v3/users/@/accounts',
} as const;

/** This path belongs to the customer portal's back end, not to the engine. */
export const supportCodePath = '/v1/client-identification-code';

/** Types of transactions. The engine may send others. */
export const TransactionType = {
  DailyFinancing: 'DAILY_FINANCING',
  OrderFill: 'ORDER_FILL',
  TransferFunds: 'TRANSFER_FUNDS',
  StopLossOrder: 'STOP_LOSS_ORDER',
  TrailingStopLossOrder: 'TRAILING_STOP_LOSS_ORDER',
  GuaranteedStopLossOrder: 'GUARANTEED_STOP_LOSS_ORDER',
  TakeProfitOrder: 'TAKE_PROFIT_ORDER',
  LimitOrder: 'LIMIT_ORDER',
  StopOrder: 'STOP_ORDER',
  LimitOrderReject: 'LIMIT_ORDER_REJECT',
  StopOrderReject: 'STOP_ORDER_REJECT',
  OrderCancel: 'ORDER_CANCEL',
  MarketOrderReject: 'MARKET_ORDER_REJECT',
  StopLossOrderReject: 'STOP_LOSS_ORDER_REJECT',
  TrailingStopLossOrderReject: 'TRAILING_STOP_LOSS_ORDER_REJECT',
  GuaranteedStopLossOrderReject: 'GUARANTEED_STOP_LOSS_ORDER_REJECT',
  TakeProfitOrderReject: 'TAKE_PROFIT_ORDER_REJECT',
  TransferFundsReject: 'TRANSFER_FUNDS_REJECT',
  MarginCallEnter: 'MARGIN_CALL_ENTER',
  MarginCallExtend: 'MARGIN_CALL_EXTEND',
  MarginCallExit: 'MARGIN_CALL_EXIT',
  MarketIfTouchedOrder: 'MARKET_IF_TOUCHED_ORDER',
  MarketIfTouchedOrderReject: 'MARKET_IF_TOUCHED_ORDER_REJECT',
  Create: 'CREATE',
  Close: 'CLOSE',
  Reopen: 'REOPEN',
  ClientConfigure: 'CLIENT_CONFIGURE',
  ClientConfigureReject: 'CLIENT_CONFIGURE_REJECT',
  MarketOrder: 'MARKET_ORDER',
  FixedPriceOrder: 'FIXED_PRICE_ORDER',
  OneCancelsAllOrder: 'ONE_CANCELS_ALL_ORDER',
  OneCancelsAllOrderReject: 'ONE_CANCELS_ALL_ORDER_REJECT',
  OneCancelsAllOrderTriggered: 'ONE_CANCELS_ALL_ORDER_TRIGGERED',
  OrderClientExtensionsModify: 'ORDER_CLIENT_EXTENSIONS_MODIFY',
  OrderClientExtensionsModifyReject: 'ORDER_CLIENT_EXTENSIONS_MODIFY_REJECT',
  TradeClientExtensionsModify: 'TRADE_CLIENT_EXTENSIONS_MODIFY',
  TradeClientExtensionsModifyReject: 'TRADE_CLIENT_EXTENSIONS_MODIFY_REJECT',
  ResetResettablePL: 'RESET_RESETTABLE_PL',
  DividendAdjustment: 'DIVIDEND_ADJUSTMENT',
  DelayedTradeClosure: 'DELAYED_TRADE_CLOSURE',
} as const;
export type TransactionType = (typeof TransactionType)[keyof typeof TransactionType];

/** Reasons why an order was filled, cancelled or rejected. The engine may send others. */
export const TransactionReason = {
  MarketOrder: 'MARKET_ORDER',
  LimitOrder: 'LIMIT_ORDER',
  StopOrder: 'STOP_ORDER',
  MarketIfTouchedOrder: 'MARKET_IF_TOUCHED_ORDER',
  MarketOrderTradeClose: 'MARKET_ORDER_TRADE_CLOSE',
  MarketOrderPositionClose: 'MARKET_ORDER_POSITION_CLOSEOUT',
  MarketOrderMarginClose: 'MARKET_ORDER_MARGIN_CLOSEOUT',
  StopLossOrder: 'STOP_LOSS_ORDER',
  TrailingStopLossOrder: 'TRAILING_STOP_LOSS_ORDER',
  GuaranteedStopLossOrder: 'GUARANTEED_STOP_LOSS_ORDER',
  TakeProfitOrder: 'TAKE_PROFIT_ORDER',
  LinkedTradeClose: 'LINKED_TRADE_CLOSED',
  ClientRequest: 'CLIENT_REQUEST',
  ClientOrder: 'CLIENT_ORDER',
  FifoViolationSafeguardViolation: 'FIFO_VIOLATION_SAFEGUARD_VIOLATION',
  FifoViolationSafeguardPartialCloseViolation: 'FIFO_VIOLATION_SAFEGUARD_PARTIAL_CLOSE_VIOLATION',
  FifoViolation: 'FIFO_VIOLATION',
  TakeProfitOrderWouldViolateFifoViolationSafeguard: 'TAKE_PROFIT_ORDER_WOULD_VIOLATE_FIFO_VIOLATION_SAFEGUARD',
  StopLossOrderWouldViolateFifoViolationSafeguard: 'STOP_LOSS_ORDER_WOULD_VIOLATE_FIFO_VIOLATION_SAFEGUARD',
  TrailingStopLossOrderWouldViolateFifoViolationSafeguard:
    'TRAILING_STOP_LOSS_ORDER_WOULD_VIOLATE_FIFO_VIOLATION_SAFEGUARD',
} as const;
export type TransactionReason = (typeof TransactionReason)[keyof typeof TransactionReason];

/** Type of the tag that contains an instrument's asset class. */
export const ASSET_CLASS_TAG = 'ASSET_CLASS';

/** Asset classes with their own key information documents. */
export const AssetClass = { Bond: 'BOND', Commodity: 'COMMODITY', Currency: 'CURRENCY', Index: 'INDEX' } as const;
export type AssetClass = (typeof AssetClass)[keyof typeof AssetClass];

export const InstrumentType = { Currency: 'CURRENCY', Cfd: 'CFD', Metal: 'METAL' } as const;
export type InstrumentType = (typeof InstrumentType)[keyof typeof InstrumentType];

export const GuaranteedStopMode = { Allowed: 'ALLOWED', Disabled: 'DISABLED' } as const;
export type GuaranteedStopMode = (typeof GuaranteedStopMode)[keyof typeof GuaranteedStopMode];

export const AccountTags = { SpreadBetting: 'SPREAD_BETTING' } as const;
export type AccountTags = (typeof AccountTags)[keyof typeof AccountTags];

/** Decimal number as a string, for example "-12.5". The engine sends amounts, prices and quantities in this format. */
export type DecimalString = string;

export type PositionFinancing = {
  instrument: string;
  financing: DecimalString;
  openTradeFinancings?: { tradeID: string; financing: DecimalString }[];
};

export type EngineTransaction = {
  /** Integer that increases with each transaction of the account. */
  id: string;
  type: string;
  time: string;
  reason?: string;
  rejectReason?: string;
  instrument?: string;
  orderID?: string;
  tradeID?: string;
  /** Negative for sales. */
  units?: DecimalString;
  price?: DecimalString;
  /** Distance from the market price, for example of a trailing stop, which has no fixed price. */
  distance?: DecimalString;
  amount?: DecimalString;
  accountBalance?: DecimalString;
  pl?: DecimalString;
  financing?: DecimalString;
  dividendAdjustment?: DecimalString;
  guaranteedExecutionFee?: DecimalString;
  halfSpreadCost?: DecimalString;
  commission?: DecimalString;
  positionFinancings?: PositionFinancing[];
};

export type Commission = { commission: DecimalString; unitsTraded: DecimalString; minimumCommission: DecimalString };

export type EngineInstrument = {
  name: string;
  type: string;
  displayName: string;
  displayPrecision: number;
  /** Exponent of the pip size, for example -4 for a pip of 0.0001. */
  pipLocation: number;
  tags?: { type: string; name: string }[];
  /** Fraction, for example "0.05" for 5%. */
  marginRate: DecimalString;
  minimumTradeSize: DecimalString;
  maximumOrderUnits: DecimalString;
  minimumTrailingStopDistance: DecimalString;
  maximumTrailingStopDistance: DecimalString;
  guaranteedStopLossOrderMode?: string;
  minimumGuaranteedStopLossDistance?: DecimalString;
  guaranteedStopLossOrderLevelRestriction?: { volume: DecimalString; priceRange: DecimalString };
  guaranteedStopLossOrderExecutionPremium?: DecimalString;
  commission?: Commission;
};

export type FinancingData = {
  /** Annual rate in percent. Negative rates are charged to the user. */
  longRatePercent: DecimalString;
  shortRatePercent: DecimalString;
  estimatedDailyFinancingCost: {
    nextDailyAccountFinancingTime: string;
    units: DecimalString;
    homeCurrency: { longAmount: DecimalString; shortAmount: DecimalString; currency: string };
  };
};

export type SummaryResponse = { lastTransactionID: string; account: { currency: string; balance: DecimalString } };
export type TransactionsResponse = { transactions?: EngineTransaction[] };
export type InstrumentsResponse = { instruments: EngineInstrument[] };
export type InstrumentInfoResponse = {
  extendedInfo: {
    financingData?: FinancingData;
    /** Alternating opening and closing times, starting with an opening. */
    marketHours?: { timestamp: number }[];
  };
};
export type AccountsResponse = { accounts: { id: string; tags?: string[] }[] };
export type ClientIdentificationCode = { code: string };
