import { type PriceMovement as PembloPriceMovement } from '~/design-system';
import { calculateSpread } from '../../data/calculations/pips';
import { PriceMovementToPembloPriceMovement } from '../../data/enumerations/trading';
import { bestAsk, bestBid } from '../../data/prices/bestPrices';
import { type InstrumentPrice } from '../../data/prices/InstrumentPrice';
import { priceStore$ } from '../../data/prices/priceStore';
import { type Figure } from '../../screen-kit/live/Figure';

/** Reads one value of an instrument's price: from the stream, else from the price that came with its page. */
const priceFigure =
  <Value>(field: keyof InstrumentPrice, read: (price?: InstrumentPrice) => Value | undefined, missing: Value) =>
  (instrumentId: string, initialPrice?: InstrumentPrice): Figure<Value> => {
    const initial = read(initialPrice) ?? missing;
    return {
      get: () => read(priceStore$.get(instrumentId)) ?? initial,
      subscribe: (listener) => priceStore$.subscribe(instrumentId, field, listener),
    };
  };

export const bidFigure = priceFigure('bids', bestBid, 0);
export const askFigure = priceFigure('offers', bestAsk, 0);
export const percentFigure = priceFigure('dailyChanges', (price) => price?.dailyChanges?.change?.percentage, 0);
export const pipsFigure = priceFigure('dailyChanges', (price) => price?.dailyChanges?.change?.pips, 0);

export const lowFigure = priceFigure('dailyChanges', (price) => price?.dailyChanges?.lowPrice, 0);
export const highFigure = priceFigure('dailyChanges', (price) => price?.dailyChanges?.highPrice, 0);

const movementOf = (price?: InstrumentPrice): PembloPriceMovement | undefined => {
  const movement = price?.dailyChanges?.change?.movement;
  return movement && PriceMovementToPembloPriceMovement[movement];
};
export const dailyMovementFigure = priceFigure('dailyChanges', movementOf, PriceMovementToPembloPriceMovement.NONE);

/** Where a price lies between the day's low (0) and high (1); 0 when the two don't differ. */
export const rangePosition = (bid: number, ask: number, low: number, high: number): number =>
  high > low ? ((bid + ask) / 2 - low) / (high - low) : 0;

/** What follows from several values of a price: one reader, where `derive` would take one for each. */
export const reckonedFigure = <Value>(
  instrumentId: string,
  reckon: (price?: InstrumentPrice) => Value,
): Figure<Value> => ({
  get: () => reckon(priceStore$.get(instrumentId)),
  subscribe: (listener) => priceStore$.subscribe(instrumentId, '*', listener),
});

export const spreadFigure = (instrumentId: string, pipLocation: number, initialPrice?: InstrumentPrice) =>
  reckonedFigure(instrumentId, (price) =>
    calculateSpread(
      bestAsk(price) ?? bestAsk(initialPrice) ?? 0,
      bestBid(price) ?? bestBid(initialPrice) ?? 0,
      pipLocation,
    ),
  );

export const rangeFigure = (instrumentId: string, initialPrice?: InstrumentPrice) =>
  reckonedFigure(instrumentId, (price) =>
    rangePosition(
      bestBid(price) ?? bestBid(initialPrice) ?? 0,
      bestAsk(price) ?? bestAsk(initialPrice) ?? 0,
      price?.dailyChanges?.lowPrice ?? initialPrice?.dailyChanges?.lowPrice ?? 0,
      price?.dailyChanges?.highPrice ?? initialPrice?.dailyChanges?.highPrice ?? 0,
    ),
  );
