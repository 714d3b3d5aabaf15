/** What the books hold, in the form in which the gateway sends it. */

export type Direction = 'LONG' | 'SHORT';
export type OrderType = 'MARKET' | 'LIMIT' | 'STOP';
export type OrderStatus = 'PENDING' | 'FILLED' | 'PARTIALLY_FILLED' | 'CANCELED' | 'REJECTED' | 'EXPIRED';

export interface Order {
  id: string;
  instrument: string;
  type: OrderType;
  direction: Direction;
  quantity: number;
  /** The wanted price of a pending order, the reached one of an executed order. */
  price: number;
  status: OrderStatus;
  creationTime: number;
  executionTime?: number;
  expiryTime?: number;
  takeProfit?: number;
  stopLoss?: number;
  /** The trade that this order has closed or reduced. */
  closes?: string;
}

export interface Trade {
  id: string;
  instrument: string;
  direction: Direction;
  quantity: number;
  price: number;
  takeProfit?: number;
  stopLoss?: number;
  /** Financing so far; it has been booked already. */
  swap: number;
  creationTime: number;
  marginUsed: number;
}

export type TradeCloseType = 'MARKET_CLOSE' | 'STOP_LOSS' | 'TAKE_PROFIT' | 'STOP_OUT';
export type BalanceChangeType =
  | 'DEPOSIT'
  | 'WITHDRAWAL'
  | 'FINANCING'
  | 'DIVIDEND'
  | 'CORRECTION'
  | 'BONUS'
  | 'COMMISSION'
  | 'CREDIT'
  | 'TAX';

/** The fill of an order. */
export interface Deal {
  id: string;
  type: 'MARKET_OPEN' | TradeCloseType;
  instrument: string;
  direction: Direction;
  quantity: number;
  price: number;
  /** The opening price of the trade. */
  pricePosition: number;
  profit: number;
  commission: number;
  creationTime: number;
  tradeId: string;
  orderId: string;
  ref: string;
  takeProfit?: number;
  stopLoss?: number;
}

/** A movement of the balance that no trade has caused. */
export interface BalanceChange {
  id: string;
  type: BalanceChangeType;
  creationTime: number;
  ref: string;
  accountBalance: number;
  accountBalanceChange: number;
}

/** A transaction with what it has added to the balance. */
export type Transaction = (Deal | BalanceChange) & { amount: number };

/** The gateway's stream doesn't tell of changes; the GraphQL service does. */
export type PortfolioEvent =
  | { type: 'OrderAdd' | 'OrderChange' | 'OrderDelete'; data: Order }
  | { type: 'TradeAdd' | 'TradeChange' | 'TradeDelete'; data: Trade }
  | { type: 'TransactionAdd'; data: Transaction };

export interface OrderRequest {
  instrument: string;
  orderType: string;
  direction: Direction;
  quantity: number;
  fillType?: string;
  price?: number;
  takeProfit?: number;
  stopLoss?: number;
  expiryTime?: number;
}

export interface ExecutionResult {
  id: string;
  transactionId: string;
}

/** The figures of an account; of the last two records it has the one that fits its kind. */
export interface AccountSummary {
  id: string;
  balance: number;
  netAccountValue: number;
  netAssetsValue: number;
  unrealisedPL: number;
  bonus: number;
  disabled: boolean;
  margin?: {
    marginUsed: number;
    marginAvailable: number;
    marginLevel: number;
    marginCall: 'NONE' | 'WARNING' | 'CLOSEOUT';
    marginCloseoutPercent: number;
    marginLeverage: number;
  };
  spot?: { reservedAmount: number; freeEquity: number };
}
