import { type OrderStatus, type OrderType, type Side } from '~/design-system';
import { type TradeDirection } from '../enumerations/trading';
import { type InstrumentDetails } from '../instruments/InstrumentDetails';

// Times are in milliseconds since the epoch. Quantities are in lots, or in coins for spot accounts. Optional values are
// 0, null or undefined if they aren't set.

export type PortfolioOrder = {
  id: string;
  /** Instrument ID. */
  instrument: string;
  type: OrderType;
  direction: TradeDirection;
  quantity: number;
  /** Order price, or the fill price for executed orders. */
  price: number;
  status: OrderStatus;
  creationTime: number;
  executionTime?: number | null;
  expiryTime?: number | null;
  takeProfit?: number | null;
  stopLoss?: number | null;
};

/** Order that is no longer pending. The type is optional, because the order can no longer be modified. */
export type PastOrder = Omit<PortfolioOrder, 'type'> & Partial<Pick<PortfolioOrder, 'type'>>;

/** Order with the details for a list row. */
export type OrderRow<Order> = Order & { instrumentDetails: InstrumentDetails | null; side: Side };
export type PortfolioOrderRow = OrderRow<PortfolioOrder>;

/** Open trade, or a holding in a spot account. */
export type PortfolioTrade = {
  id: string;
  instrument: string;
  direction: TradeDirection;
  quantity: number;
  /** Opening price. */
  price: number;
  takeProfit?: number | null;
  stopLoss?: number | null;
  /** Accumulated financing. */
  swap?: number;
  creationTime: number;
};

/** Trade with the details for a list row. Instrument fields are undefined if the instrument is unknown. */
export type PortfolioTradeRow = PortfolioTrade & {
  instrumentDetails?: InstrumentDetails;
  instrumentName?: string;
  displayPrecision?: number;
  /** Whether the market was open when the details were loaded. */
  marketOpen?: boolean;
} & Pick<Partial<InstrumentDetails>, 'fillType'>;

/** A spot account's position in an instrument. */
export type PortfolioPosition = { data?: { long?: { quantity?: number } } };

/** Transaction for a trade, or one that only affects the account balance, such as a deposit. */
export type PortfolioTransaction = {
  id: string;
  /** Type of change to the trade, or the purpose of the payment. */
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
  /** Misspelled variants of the two fields above, which some responses use. */
  accountBallance?: number | null;
  accountBallanceChange?: number | null;
};
