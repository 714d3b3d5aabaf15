import { type Side } from '~/design-system';
import { isSideBuy } from '../calculations/orderUtilities';
import { useLiveValue } from '../observable/useLiveValue';
import { bestAsk, bestBid } from './bestPrices';
import { type DailyChanges, type HomeConversion, type InstrumentPrice } from './InstrumentPrice';
import { priceStore$ } from './priceStore';

// Each reads one value of one instrument and draws its caller again only when that value changes.

export const usePriceBid = (instrument: string, fallback?: number | null): number =>
  useLiveValue(priceStore$, instrument, 'bids', bestBid) ?? fallback ?? 0;

export const usePriceAsk = (instrument: string, fallback?: number | null): number =>
  useLiveValue(priceStore$, instrument, 'offers', bestAsk) ?? fallback ?? 0;

export const usePriceChartPrice = (instrument: string, fallback?: number): number | undefined =>
  useLiveValue(priceStore$, instrument, 'chartPrice', (price) => price?.chartPrice) ?? fallback;

export const usePriceDailyChanges = (instrument: string, fallback?: DailyChanges): DailyChanges | undefined =>
  useLiveValue(priceStore$, instrument, 'dailyChanges', (price) => price?.dailyChanges) ?? fallback;

export const useHomeConversion = (instrument: string): HomeConversion | undefined =>
  useLiveValue(priceStore$, instrument, 'homeConversion', (price) => price?.homeConversion);

/** The whole price; its caller follows every update. */
export const usePrice = (instrument: string, fallback?: InstrumentPrice): InstrumentPrice | undefined =>
  useLiveValue(priceStore$, instrument, '*', (price) => price) ?? fallback;

/** What a buyer pays or a seller gets. */
export function useCurrentPrice(instrument: string, side?: Side): number | undefined {
  const field = isSideBuy(side) ? 'offers' : 'bids';
  return useLiveValue(priceStore$, instrument, field, isSideBuy(side) ? bestAsk : bestBid);
}
