import { type OrderStatus, type OrderType, type Side } from '~/design-system';
import { type TradeDirection } from '../enumerations/trading';
import { type InstrumentDetails } from '../instruments/InstrumentDetails';

// Times are milliseconds since the epoch, quantities lots, on spot accounts coins. 0, null and absence alike mean "none".

/** A pending order. */
export type PortfolioOrder = {
  id: string;
  /** The instrument's id. */
  instrument: string;
  type: OrderType;
  direction: TradeDirection;
  quantity: number;
  /** Of an executed order, at which it was executed. */
  price: number;
  status: OrderStatus;
  creationTime: number;
  executionTime?: number | null;
  expiryTime?: number | null;
  takeProfit?: number | null;
  stopLoss?: number | null;
};

/** One that has ended. Nobody can do anything with it any more, so that it needn't tell of what type it was. */
export type PastOrder = Omit<PortfolioOrder, 'type'> & Partial<Pick<PortfolioOrder, 'type'>>;

/** An order as lists show it. */
export type OrderRow<Order> = Order & { instrumentDetails: InstrumentDetails | null; side: Side };
export type PortfolioOrderRow = OrderRow<PortfolioOrder>;

/** An open trade, or a spot account's holding. */
export type PortfolioTrade = {
  id: string;
  instrument: string;
  direction: TradeDirection;
  quantity: number;
  /** At which it was opened. */
  price: number;
  takeProfit?: number | null;
  stopLoss?: number | null;
  /** The financing so far. */
  swap?: number;
  creationTime: number;
};

/** A trade as lists show it; what comes from the instrument is missing while that isn't known. */
export type PortfolioTradeRow = PortfolioTrade & {
  instrumentDetails?: InstrumentDetails;
  instrumentName?: string;
  displayPrecision?: number;
  /** When the details were loaded. */
  marketOpen?: boolean;
} & Pick<Partial<InstrumentDetails>, 'fillType'>;

/** What a spot account holds of an instrument. */
export type PortfolioPosition = { data?: { long?: { quantity?: number } } };

/** A booking: of a trade, or of money without one. */
export type PortfolioTransaction = {
  id: string;
  /** What happened to a trade, or what an account booking was for. */
  type?: string;
  creationTime?: number;
  ref?: string;
  instrument?: string;
  direction?: TradeDirection;
  quantity?: number;
  price?: number;
  /** The price of the position itself. */
  pricePosition?: number;
  profit?: number;
  commission?: number;
  tradeId?: string;
  takeProfit?: number | null;
  stopLoss?: number | null;
  accountBalance?: number | null;
  accountBalanceChange?: number | null;
  /** Some answers spell the two fields so. */
  accountBallance?: number | null;
  accountBallanceChange?: number | null;
};
