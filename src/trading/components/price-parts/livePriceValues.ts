import { type PriceMovement as PembloPriceMovement } from '~/design-system';
import { calculateSpread } from '../../data/calculations/pips';
import { PriceMovementToPembloPriceMovement } from '../../data/enumerations/trading';
import { getBestAsk, getBestBid } from '../../data/prices/bestPrices';
import { type InstrumentPrice } from '../../data/prices/InstrumentPrice';
import { priceStore$ } from '../../data/prices/priceStore';
import { type LiveValue } from '../../screen-kit/live/LiveValue';

/**
 * Returns a function that creates a live value for a price field. Until the stream sends the field, the initial price
 * is used.
 */
const createLivePriceField =
  <Value>(field: keyof InstrumentPrice, read: (price?: InstrumentPrice) => Value | undefined, missing: Value) =>
  (instrumentId: string, initialPrice?: InstrumentPrice): LiveValue<Value> => {
    const initial = read(initialPrice) ?? missing;
    return {
      get: () => read(priceStore$.get(instrumentId)) ?? initial,
      subscribe: (listener) => priceStore$.subscribe(instrumentId, field, listener),
    };
  };

export const createLiveBid = createLivePriceField('bids', getBestBid, 0);
export const createLiveAsk = createLivePriceField('offers', getBestAsk, 0);
export const createLiveDailyChangePercent = createLivePriceField(
  'dailyChanges',
  (price) => price?.dailyChanges?.change?.percentage,
  0,
);
export const createLiveDailyChangePips = createLivePriceField(
  'dailyChanges',
  (price) => price?.dailyChanges?.change?.pips,
  0,
);

export const createLiveDailyLow = createLivePriceField('dailyChanges', (price) => price?.dailyChanges?.lowPrice, 0);
export const createLiveDailyHigh = createLivePriceField('dailyChanges', (price) => price?.dailyChanges?.highPrice, 0);

const getDailyMovement = (price?: InstrumentPrice): PembloPriceMovement | undefined => {
  const movement = price?.dailyChanges?.change?.movement;
  return movement && PriceMovementToPembloPriceMovement[movement];
};
export const createLiveDailyMovement = createLivePriceField(
  'dailyChanges',
  getDailyMovement,
  PriceMovementToPembloPriceMovement.NONE,
);

/** Returns the mid price's position between the day's low (0) and high (1), or 0 if low and high are equal. */
export const calculateRangePosition = (bid: number, ask: number, low: number, high: number): number =>
  high > low ? ((bid + ask) / 2 - low) / (high - low) : 0;

/** Creates a live value calculated from several price fields. Unlike `derive`, it needs only one listener. */
export const createCalculatedPriceValue = <Value>(
  instrumentId: string,
  calculate: (price?: InstrumentPrice) => Value,
): LiveValue<Value> => ({
  get: () => calculate(priceStore$.get(instrumentId)),
  subscribe: (listener) => priceStore$.subscribe(instrumentId, '*', listener),
});

export const createLiveSpread = (instrumentId: string, pipLocation: number, initialPrice?: InstrumentPrice) =>
  createCalculatedPriceValue(instrumentId, (price) =>
    calculateSpread(
      getBestAsk(price) ?? getBestAsk(initialPrice) ?? 0,
      getBestBid(price) ?? getBestBid(initialPrice) ?? 0,
      pipLocation,
    ),
  );

export const createLiveRangePosition = (instrumentId: string, initialPrice?: InstrumentPrice) =>
  createCalculatedPriceValue(instrumentId, (price) =>
    calculateRangePosition(
      getBestBid(price) ?? getBestBid(initialPrice) ?? 0,
      getBestAsk(price) ?? getBestAsk(initialPrice) ?? 0,
      price?.dailyChanges?.lowPrice ?? initialPrice?.dailyChanges?.lowPrice ?? 0,
      price?.dailyChanges?.highPrice ?? initialPrice?.dailyChanges?.highPrice ?? 0,
    ),
  );
