import { type PriceMovement } from '../enumerations/trading';

/** Order book level. */
export type PriceLevel = { price: number; /** In lots, or in coins for spot instruments. */ liquidity?: number };

/** Conversion rates from quote to home currency. Gains and losses have separate rates. */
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

/** Price data from the gateway. The fields depend on the request. */
export type InstrumentPrice = {
  instrument: string;
  /** Milliseconds since the epoch. */
  timestamp?: number;
  /** Best price first. */
  bids?: PriceLevel[];
  /** Best price first. */
  offers?: PriceLevel[];
  /** Mid price. */
  chartPrice?: number;
  dailyChanges?: DailyChanges;
  homeConversion?: HomeConversion;
};
