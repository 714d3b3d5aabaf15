import { type PriceMovement } from '../enumerations/trading';

/** One level of the book. */
export type PriceLevel = { price: number; /** In lots, for spot in coins. */ liquidity?: number };

/** Home currency per unit of quote currency; gains and losses at their own rates. */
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

/** What the gateway knows of a price; which parts come depends on what was asked for. */
export type InstrumentPrice = {
  instrument: string;
  /** Milliseconds since the epoch. */
  timestamp?: number;
  /** Best first. */
  bids?: PriceLevel[];
  /** Best first. */
  offers?: PriceLevel[];
  /** The mid price. */
  chartPrice?: number;
  dailyChanges?: DailyChanges;
  homeConversion?: HomeConversion;
};
