import { type PriceMovement } from '../enumerations/trading';

/** One level of the order book. */
export type PriceLevel = { price: number; /** In lots or, for spot instruments, in coins. */ liquidity?: number };

/** Home currency per unit of quote currency. Gains and losses have their own rates. */
export type HomeConversion = {
  bid: number;
  offer: number;
  bidGain: number;
  bidLoss: number;
  offerGain: number;
  offerLoss: number;
};

export type DailyChanges = {
  change: { pips: number; percentage: number; movement: PriceMovement };
  lowPrice: number;
  highPrice: number;
};

/** Price data from the gateway. Which fields are set depends on the request. */
export type InstrumentPrice = {
  instrument: string;
  /** Milliseconds since the epoch. */
  timestamp?: number;
  /** Best price first. */
  bids?: PriceLevel[];
  /** Best price first. */
  offers?: PriceLevel[];
  /** The mid price. */
  chartPrice?: number;
  dailyChanges?: DailyChanges;
  homeConversion?: HomeConversion;
};
