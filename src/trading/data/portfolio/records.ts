import { type OrderStatus, type OrderType, type Side } from '~/design-system';
import { type TradeDirection } from '../enumerations/trading';
import { type InstrumentDetails } from '../instruments/InstrumentDetails';

// Times are in milliseconds since the epoch. Quantities are in lots or, for spot accounts, in coins. For optional
// values, 0, null and undefined all mean that there is none.

/** A pending order. */
export type PortfolioOrder = {
  id: string;
  /** ID of the instrument. */
  instrument: string;
  type: OrderType;
  direction: TradeDirection;
  quantity: number;
  /** For an executed order, the price at which it was executed. */
  price: number;
  status: OrderStatus;
  creationTime: number;
  executionTime?: number | null;
  expiryTime?: number | null;
  takeProfit?: number | null;
  stopLoss?: number | null;
};

/** An order that is no longer pending. Its type may be missing, because it isn't needed any more. */
export type PastOrder = Omit<PortfolioOrder, 'type'> & Partial<Pick<PortfolioOrder, 'type'>>;

/** An order with the details for a list row. */
export type OrderRow<Order> = Order & { instrumentDetails: InstrumentDetails | null; side: Side };
export type PortfolioOrderRow = OrderRow<PortfolioOrder>;

/** An open trade or, in a spot account, a holding. */
export type PortfolioTrade = {
  id: string;
  instrument: string;
  direction: TradeDirection;
  quantity: number;
  /** Price at which the trade was opened. */
  price: number;
  takeProfit?: number | null;
  stopLoss?: number | null;
  /** Accumulated financing. */
  swap?: number;
  creationTime: number;
};

/** A trade with the details for a list row. Fields from the instrument are undefined if the instrument is unknown. */
export type PortfolioTradeRow = PortfolioTrade & {
  instrumentDetails?: InstrumentDetails;
  instrumentName?: string;
  displayPrecision?: number;
  /** Whether the market was open when the details were loaded. */
  marketOpen?: boolean;
} & Pick<Partial<InstrumentDetails>, 'fillType'>;

/** A spot account's position in an instrument. */
export type PortfolioPosition = { data?: { long?: { quantity?: number } } };

/** A transaction of a trade, or one that only affects the account's balance, such as a deposit. */
export type PortfolioTransaction = {
  id: string;
  /** What happened to the trade, or what the money was for. */
  type?: string;
  creationTime?: number;
  ref?: string;
  instrument?: string;
  direction?: TradeDirection;
  quantity?: number;
  price?: number;
  /** Opening price of the position. */
  pricePosition?: number;
  profit?: number;
  commission?: number;
  tradeId?: string;
  takeProfit?: number | null;
  stopLoss?: number | null;
  accountBalance?: number | null;
  accountBalanceChange?: number | null;
  /** Some responses misspell the two fields above like this. */
  accountBallance?: number | null;
  accountBallanceChange?: number | null;
};
