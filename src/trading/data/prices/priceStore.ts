import { createLiveMap } from '../observable/createLiveMap';
import { type HomeConversion, type InstrumentPrice } from './InstrumentPrice';

/** Latest price of each instrument, for the selected account. */
export const priceStore$ = createLiveMap<InstrumentPrice>();

/** Fills in missing fields from another price. Returns the same object if there is nothing to fill in. */
function fillMissingFields(price: InstrumentPrice, other: InstrumentPrice): InstrumentPrice {
  const { bids, offers, chartPrice, dailyChanges, homeConversion } = price;
  const isComplete =
    (bids ?? other.bids) === bids &&
    (offers ?? other.offers) === offers &&
    (chartPrice ?? other.chartPrice) === chartPrice &&
    (dailyChanges ?? other.dailyChanges) === dailyChanges &&
    (homeConversion ?? other.homeConversion) === homeConversion;
  if (isComplete) return price;
  return {
    ...price,
    bids: bids ?? other.bids,
    offers: offers ?? other.offers,
    chartPrice: chartPrice ?? other.chartPrice,
    dailyChanges: dailyChanges ?? other.dailyChanges,
    homeConversion: homeConversion ?? other.homeConversion,
  };
}

const conversionFields = ['bid', 'offer', 'bidGain', 'bidLoss', 'offerGain', 'offerLoss'] as const;

/**
 * Whether an update only repeats the stored conversion rates. If so, the stored object is kept, so that listeners for
 * the rates aren't called.
 */
const isSameConversion = (next?: HomeConversion, previous?: HomeConversion) =>
  next !== previous && next && previous && conversionFields.every((factor) => next[factor] === previous[factor]);

/** Returns the price to store. A newer price replaces the stored one. Prices with equal timestamps are merged. */
function mergePrice(stored: InstrumentPrice | undefined, price: InstrumentPrice): InstrumentPrice {
  if (!stored) return price;
  // Treat a stored price without a timestamp as the oldest, because it would otherwise never be replaced.
  const storedTime = stored.timestamp ?? -Infinity;
  const newTime = price.timestamp;
  if (newTime == null || newTime < storedTime) return stored;
  if (newTime === storedTime) return fillMissingFields(stored, price);
  // Keep fields that the newer price lacks, for example a conversion that wasn't requested this time.
  const next = fillMissingFields(price, stored);
  const { homeConversion } = stored;
  return isSameConversion(next.homeConversion, homeConversion) ? { ...next, homeConversion } : next;
}

/** Stores the prices from a stream message. Ignores late and duplicate messages. */
export function storePrices(prices: unknown) {
  if (!Array.isArray(prices)) return;
  priceStore$.batch(() => {
    for (const price of prices as (InstrumentPrice | null)[]) {
      if (!price?.instrument) continue;
      const stored = priceStore$.get(price.instrument);
      const merged = mergePrice(stored, price);
      if (merged !== stored) priceStore$.set(price.instrument, merged);
    }
  });
}
