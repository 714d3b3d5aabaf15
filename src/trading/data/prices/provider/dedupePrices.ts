/*
 * Collapses a batch of prices through a map, skipping entries without an instrument.
 */
import { type InstrumentPrice } from '../InstrumentPrice';

/** Returns only the newest price for each instrument. */
export function dedupePrices(prices: InstrumentPrice[] | null | undefined): InstrumentPrice[] | undefined {
  if (!Array.isArray(prices)) return undefined;
  const newest = new Map<string, InstrumentPrice>();
  for (const price of prices) {
    if (!price?.instrument) continue;
    const current = newest.get(price.instrument);
    // On equal or missing timestamps the later entry wins: of two prices stamped 5, the second
    // stays.
    if (!current || (price.timestamp ?? 0) >= (current.timestamp ?? 0)) newest.set(price.instrument, price);
  }
  return [...newest.values()];
}
