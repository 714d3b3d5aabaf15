import { createLiveMap } from '../observable/createLiveMap';
import { type HomeConversion, type InstrumentPrice } from './InstrumentPrice';

/** The latest price of each instrument of the selected account. */
export const priceStore$ = createLiveMap<InstrumentPrice>();

/** A price with what the other one knows besides; the very same record when that is nothing. */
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

/** A conversion comes with every price but seldom changes; its readers hear of it only then. */
const isSameConversion = (next?: HomeConversion, previous?: HomeConversion) =>
  next !== previous && next && previous && conversionFields.every((factor) => next[factor] === previous[factor]);

/** What is valid after a price arrived: newer ones win, of equal age they complete each other. */
function mergePrice(stored: InstrumentPrice | undefined, price: InstrumentPrice): InstrumentPrice {
  if (!stored) return price;
  // A price that came without its time must not stand in the way of all later ones.
  const storedTime = stored.timestamp ?? -Infinity;
  const newTime = price.timestamp;
  if (newTime == null || newTime < storedTime) return stored;
  if (newTime === storedTime) return fillMissingFields(stored, price);
  // What the newer price lacks, such as a conversion nobody asked for this time, is kept.
  const next = fillMissingFields(price, stored);
  const { homeConversion } = stored;
  return isSameConversion(next.homeConversion, homeConversion) ? { ...next, homeConversion } : next;
}

/** Takes in what the price stream tells. Late and repeated messages change nothing. */
export function receivePrices(prices: unknown) {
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
