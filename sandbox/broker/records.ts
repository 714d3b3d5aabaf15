// Types for the records of an account, in the gateway's format.

export type Direction = 'LONG' | 'SHORT';
export type OrderType = 'MARKET' | 'LIMIT' | 'STOP';
export type OrderStatus = 'PENDING' | 'FILLED' | 'PARTIALLY_FILLED' | 'CANCELED' | 'REJECTED' | 'EXPIRED';

export interface Order {
  id: string;
  instrument: string;
  type: OrderType;
  direction: Direction;
  quantity: number;
  /** Requested price of a pending order, or the fill price of a filled one. */
  price: number;
  status: OrderStatus;
  creationTime: number;
  executionTime?: number;
  expiryTime?: number;
  takeProfit?: number;
  stopLoss?: number;
  /** ID of the trade that this order closed or reduced. */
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
  /** Total financing so far, which is already included in the balance. */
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

/** Fill of an order. */
export interface Deal {
  id: string;
  type: 'MARKET_OPEN' | TradeCloseType;
  instrument: string;
  direction: Direction;
  quantity: number;
  price: number;
  /** The trade's opening price. */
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

/** Balance change that wasn't caused by a deal. */
export interface BalanceChange {
  id: string;
  type: BalanceChangeType;
  creationTime: number;
  ref: string;
  accountBalance: number;
  accountBalanceChange: number;
}

/** Transaction with the resulting balance change. */
export type Transaction = (Deal | BalanceChange) & { amount: number };

/**
 * Account event. The GraphQL service sends all of these events, while the gateway's stream omits "OrderChange" and
 * "TradeChange".
 */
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

/** Account balances. Margin accounts have `margin`, spot accounts have `spot`. */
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
