/** Type of an account activity entry. The value is also the message ID for its badge. */
export enum TradeLabelType {
  Buy = 'buy',
  Sell = 'sell',
  Dividend = 'dividend',
  Tax = 'tax',
  TaxEquivalent = 'tax_equivalent',
  SplitAdj = 'split_adj',
  SpinoffAdj = 'spinoff_adj',
  RightsAdj = 'rights_adj',
  AcqMergAdj = 'acq_merg_adj',
  BonusAdj = 'bonus_adj',
  StockdivAdj = 'stockdiv_adj',
  Deposit = 'deposit',
  Withdrawal = 'withdrawal',
  Credit = 'credit',
  Correction = 'correction',
  Bonus = 'bonus',
  Commission = 'commission',
  DividendFranked = 'dividend_franked',
  Financing = 'financing',
  None = 'none',
}

/** Order states, as named by the portfolio stream. */
export enum OrderStatus {
  NEW = 'NEW',
  REPLACED = 'REPLACED',
  PENDING = 'PENDING',
  PARTIALLY_FILLED = 'PARTIALLY_FILLED',
  FILLED = 'FILLED',
  CANCELED = 'CANCELED',
  REJECTED = 'REJECTED',
  EXPIRED = 'EXPIRED',
  REQUEST_ADDED = 'REQUEST_ADDED',
  REQUEST_MODIFY = 'REQUEST_MODIFY',
  REQUEST_CANCEL = 'REQUEST_CANCEL',
}

const closingReasons = {
  TradeClosed: 'trade_closed',
  StopLoss: 'stop_loss',
  TakeProfit: 'take_profit',
  StopOut: 'stop_out',
  Split: 'split',
} as const;

/** Reasons for closing a trade. The upper-case names are the trading engine's transaction types. */
export const ReasonForClosing = {
  ...closingReasons,
  SPLIT: closingReasons.Split,
  MARKET_CLOSE: closingReasons.TradeClosed,
  STOP_LOSS: closingReasons.StopLoss,
  TAKE_PROFIT: closingReasons.TakeProfit,
  STOP_OUT: closingReasons.StopOut,
} as const;
export type ReasonForClosing = (typeof ReasonForClosing)[keyof typeof ReasonForClosing];

export enum Side {
  Buy = 'buy',
  Sell = 'sell',
}

export enum OrderType {
  Market = 'MARKET',
  Limit = 'LIMIT',
  Stop = 'STOP',
  Entry = 'ENTRY',
}

/** Action to which an order confirmation refers. */
export enum OrderActionType {
  New = 'NEW',
  Modify = 'MODIFY',
  Reduce = 'REDUCE',
  Close = 'CLOSE',
}

export enum OrderConfirmationActionType {
  New = 'NEW',
  Modify = 'MODIFY',
}

export enum OrderDirection {
  Long = 'long',
  Short = 'short',
  None = 'none',
}

export enum PriceMovement {
  Up = 'up',
  Down = 'down',
  None = 'none',
}

/** Ways to enter a stop loss or take profit level. */
export enum TradingInputType {
  Pips = 'pips',
  Price = 'price',
  Percent = 'percent',
  HomeCurrency = 'homeCurrency',
}

export enum QuantityType {
  Amount = 'amount',
  Volume = 'volume',
}

export enum QuantityUnit {
  Lots = 'lots',
  Units = 'units',
}

/** Value displayed next to the quantity field. */
export enum OrderInfoType {
  UnitsAvailable = 'units_available',
  TradeValue = 'trade_value',
}

/** State of a single request, as displayed on a screen. */
export enum MessageType {
  Error = 'ERROR',
  Warning = 'WARNING',
  Loading = 'LOADING',
  Success = 'SUCCESS',
}

/** Direction of the chevron at the end of a summary row. */
export enum ChevronDirection {
  Down = 'DOWN',
  Up = 'UP',
  None = 'NONE',
}
