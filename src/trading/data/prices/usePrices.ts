import { type Side } from '~/design-system';
import { isSideBuy } from '../calculations/orderUtilities';
import { useLiveMapValue } from '../observable/useLiveMapValue';
import { getBestAsk, getBestBid } from './bestPrices';
import { type DailyChanges, type HomeConversion, type InstrumentPrice } from './InstrumentPrice';
import { priceStore$ } from './priceStore';

// Each hook returns one value for an instrument. The component only re-renders when that value changes.

export const usePriceBid = (instrument: string, fallback?: number | null): number =>
  useLiveMapValue(priceStore$, instrument, 'bids', getBestBid) ?? fallback ?? 0;

export const usePriceAsk = (instrument: string, fallback?: number | null): number =>
  useLiveMapValue(priceStore$, instrument, 'offers', getBestAsk) ?? fallback ?? 0;

export const usePriceChartPrice = (instrument: string, fallback?: number): number | undefined =>
  useLiveMapValue(priceStore$, instrument, 'chartPrice', (price) => price?.chartPrice) ?? fallback;

export const usePriceDailyChanges = (instrument: string, fallback?: DailyChanges): DailyChanges | undefined =>
  useLiveMapValue(priceStore$, instrument, 'dailyChanges', (price) => price?.dailyChanges) ?? fallback;

export const useHomeConversion = (instrument: string): HomeConversion | undefined =>
  useLiveMapValue(priceStore$, instrument, 'homeConversion', (price) => price?.homeConversion);

/** Returns the complete price, so the component re-renders on every update. */
export const usePrice = (instrument: string, fallback?: InstrumentPrice): InstrumentPrice | undefined =>
  useLiveMapValue(priceStore$, instrument, '*', (price) => price) ?? fallback;

/** Returns the ask price for buyers, otherwise the bid price. */
export function useCurrentPrice(instrument: string, side?: Side): number | undefined {
  const field = isSideBuy(side) ? 'offers' : 'bids';
  return useLiveMapValue(priceStore$, instrument, field, isSideBuy(side) ? getBestAsk : getBestBid);
}
